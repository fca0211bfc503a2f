import { Text, View } from 'react-native';
import { PressArea } from '../../../../components/form/PressArea';
import * as Theme from '../../../../components/theme/Theme';
import { PriceFigure } from '../../PriceFigure';

export interface SheetAction {
  name: string;
  isValid: boolean;
  /** Its press works all the same. */
  isAlwaysOn?: boolean;
  onPress: () => void;
}

interface Props {
  count: number;
  /** Absent while prices are hidden. */
  yuan?: number;
  notice?: string;
  /** Wine on the left, red on the right. */
  actions: readonly [SheetAction, SheetAction];
}

/** What is chosen, what it costs, and the two ways on. */
export const SheetFooter = ({ count, yuan, notice, actions }: Props) => (
  <View style={styles.footer}>
    <View role="status" aria-live="polite" style={styles.total}>
      <Text style={styles.pieces}>
        共<Text style={styles.count}>{count}</Text>件
      </Text>
      {yuan !== undefined && <PriceFigure price={yuan} size={20} style={styles.yuan} />}
    </View>
    {Boolean(notice) && <Text style={styles.notice}>{notice}</Text>}
    <View style={styles.actions}>
      {actions.map(({ name, isValid, isAlwaysOn, onPress }, place) => (
        <PressArea
          key={place}
          disabled={!isValid && !isAlwaysOn}
          aria-disabled={!isValid && !isAlwaysOn}
          pressedOpacity={Theme.press.pill}
          onPress={onPress}
          style={styles.area}
        >
          <View
            style={[styles.pill, place === 0 ? styles.left : styles.right, !isValid && !isAlwaysOn && styles.disabled]}
          >
            <Text numberOfLines={1} style={[styles.name, !isValid && styles.fadedName]}>
              {name}
            </Text>
          </View>
        </PressArea>
      ))}
    </View>
  </View>
);

const styles = Theme.createStyle({
  footer: { paddingBottom: Math.max(Theme.IPHONE_X_LANDSCOPE, 8) },
  total: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'flex-end',
    paddingTop: 12,
    paddingBottom: 8,
    paddingHorizontal: 16,
  },
  pieces: { ...Theme.commonStyles.info_text },
  count: { fontSize: 16, fontWeight: '600', fontVariant: ['tabular-nums'], color: Theme.color_theme_darker },
  yuan: { marginLeft: 10 },
  notice: {
    ...Theme.commonStyles.font_tip_sm,
    marginBottom: 8,
    paddingVertical: 8,
    paddingHorizontal: 16,
    color: Theme.color_tips,
    backgroundColor: Theme.color_tip_bg,
  },
  actions: { flexDirection: 'row', paddingHorizontal: 12 },
  area: { flex: 1, height: 48, paddingVertical: 2 },
  pill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  left: { borderTopLeftRadius: 22, borderBottomLeftRadius: 22, backgroundColor: Theme.companions.wine },
  right: { borderTopRightRadius: 22, borderBottomRightRadius: 22, backgroundColor: Theme.color_theme },
  disabled: { backgroundColor: Theme.companions.disabled },
  name: { ...Theme.commonStyles.font_button_text, color: Theme.color_background },
  fadedName: { opacity: 0.8 },
});
