import { useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { BarPill } from '@/components/bottombar/BarPill';
import { CheckBox } from '@/components/form/CheckBox';
import * as Theme from '@/components/theme/Theme';
import type { ECreateOrderGoodsTag } from '@/framework/config/enums/goods';
import type { OrderedLines } from '@/screens/order/routes';
import { getGoodsTagsCheckInfo } from '@/utils/order/orderTags';

interface Props {
  order: OrderedLines;
  tag: ECreateOrderGoodsTag;
  /** The text beside the tick. `count`: the pieces that have the service. */
  label: (count: number) => string;
  confirmText?: (count: number) => string;
  onConfirm: () => void;
}

/** Adds a service to all lines, or removes it from them. */
export const TagAllFooter = ({ order, tag, label, confirmText, onConfirm }: Props) => {
  const lines = useSyncExternalStore(order.subscribe, order.getLines);
  const { isAllChecked, checkedCount = 0 } = getGoodsTagsCheckInfo(lines, tag);
  return (
    <View style={styles.bar}>
      <CheckBox
        checked={isAllChecked}
        label={label(checkedCount)}
        hitSlop={{ top: 14, bottom: 14, left: 6, right: 6 }}
        onChange={() => order.tag(tag, !isAllChecked)}
      />
      <BarPill isLone name={confirmText?.(checkedCount) ?? '确定'} onPress={onConfirm} style={styles.pill} />
    </View>
  );
};

const styles = Theme.createStyle({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 48,
    paddingHorizontal: 6,
    borderTopWidth: 0.5,
    borderTopColor: Theme.color_line,
    backgroundColor: Theme.color_background,
  },
  pill: { minWidth: 112 },
});
