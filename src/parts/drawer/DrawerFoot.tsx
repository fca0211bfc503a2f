import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';

interface Props {
  onReset: () => unknown;
  onConfirm: () => unknown;
  confirmText?: string;
  /** Smaller, behind the button's text. */
  note?: string;
  /** At the bottom of the screen: leaves room for the phone's own bar. */
  isAtEdge?: boolean;
}

/** "重置" and "确定" as one pill. */
export const DrawerFoot = ({ onReset, onConfirm, confirmText = '确定', note, isAtEdge }: Props) => (
  <View style={[styles.footer, isAtEdge && styles.atEdge]}>
    <PressArea pressedOpacity={Theme.press.pill} onPress={onReset} style={styles.area}>
      <View style={[styles.half, styles.reset]}>
        <Text style={styles.resetText}>重置</Text>
      </View>
    </PressArea>
    <PressArea pressedOpacity={Theme.press.pill} onPress={onConfirm} style={styles.area}>
      <View style={[styles.half, styles.confirm]}>
        <Text numberOfLines={1} style={styles.confirmText}>
          {confirmText}
          {note && <Text style={styles.note}>{note}</Text>}
        </Text>
      </View>
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  footer: {
    flexDirection: 'row',
    height: 48,
    paddingHorizontal: 8,
    ...Theme.borderStyle.border_shallow_top,
    backgroundColor: Theme.color_background,
  },
  atEdge: { height: 48 + Theme.IPHONE_X_LANDSCOPE, paddingBottom: Theme.IPHONE_X_LANDSCOPE },
  area: { flex: 1, paddingVertical: 4 },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  reset: { borderTopLeftRadius: 20, borderBottomLeftRadius: 20, backgroundColor: Theme.companions.chip_fill },
  confirm: { borderTopRightRadius: 20, borderBottomRightRadius: 20, backgroundColor: Theme.color_theme },
  resetText: { ...Theme.commonStyles.font_button_text, color: Theme.color_theme_darker },
  confirmText: { ...Theme.commonStyles.font_button_text, color: Theme.color_background },
  note: { fontSize: 12, fontWeight: '400' },
});
