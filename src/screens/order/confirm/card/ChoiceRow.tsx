import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { ListEditItem } from '@/components/list/ListEditItem';
import * as Theme from '@/components/theme/Theme';

interface Props {
  title: ReactNode;
  /** What the buyer has chosen; never truncated. */
  value?: ReactNode;
  placeHolder?: string;
  /** Without it, the row can't be pressed. */
  onPress?: () => unknown;
}

/** One thing to choose for an order. */
export const ChoiceRow = ({ title, value, placeHolder = '未选择', onPress }: Props) => (
  <ListEditItem
    title={title}
    extraInfo={value ? <Text style={styles.value}>{value}</Text> : undefined}
    placeHolder={placeHolder}
    arrow={onPress && 'horizontal'}
    touchable={Boolean(onPress)}
    onPress={onPress}
    hiddenBorder
    listStyle={styles.row}
  />
);

const styles = Theme.createStyle({
  row: { ...Theme.borderStyle.border_shallow_top, width: '100%', paddingHorizontal: 0 },
  value: { ...Theme.commonStyles.font_base, flexShrink: 1, textAlign: 'right' },
});
