import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

const NOTHING = '暂无';

interface Props {
  name: string;
  value?: string;
  isBlod?: boolean;
  onPress?: () => unknown;
}

/** One contact option. */
export const FlexItem = ({ name, value = '', isBlod = false, onPress }: Props) => {
  const canPress = Boolean(onPress) && value !== '' && value !== NOTHING;
  return (
    <PressArea disabled={!canPress} onPress={onPress} style={styles.row}>
      <Text style={styles.name}>{name}</Text>
      <Text numberOfLines={2 * Theme.nameLines} ellipsizeMode="tail" style={[styles.value, isBlod && styles.bold]}>
        {value}
      </Text>
      {canPress && <ZIcon type={GLYPHS.right} size={12} color={Theme.color_default_font} style={styles.arrow} />}
    </PressArea>
  );
};

const styles = Theme.createStyle({
  row: {
    ...Theme.borderStyle.border_bottom_shallow,
    width: Theme.SCREEN_WIDTH - 40,
    minHeight: 48,
    paddingVertical: 6,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'center',
  },
  name: { marginRight: 12, fontSize: 14, lineHeight: 20, color: Theme.color_secondary },
  value: { flex: 1, textAlign: 'right', fontSize: 14, lineHeight: 20, color: Theme.color_base_ },
  bold: { fontWeight: '600' },
  arrow: { marginLeft: 6 },
});
