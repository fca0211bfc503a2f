import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { AlipayMark } from '../AlipayMark';

interface Props {
  method: 'balance' | 'alipay';
  label: string;
  /** Shown in grey after the label. */
  note?: string;
  isChosen: boolean;
  /** Draws a line above the row. */
  hasLine?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** A way to pay. */
export const PaymentMethodItem = ({ method, label, note, isChosen, hasLine, disabled = false, onPress }: Props) => (
  <PressArea
    role="radio"
    aria-checked={isChosen}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    style={[styles.row, hasLine && styles.line]}
  >
    <View style={[styles.content, disabled && styles.faded]}>
      {method === 'alipay' ? (
        <AlipayMark size={20} />
      ) : (
        <ZIcon type={GLYPHS.menuWallet} size={20} color={Theme.color_base_} />
      )}
      <Text style={styles.label}>
        {label}
        {note !== undefined && <Text style={styles.note}> {note}</Text>}
      </Text>
      {!disabled && (
        <View style={[styles.ring, isChosen && styles.chosen]}>
          {isChosen && <ZIcon type={GLYPHS.tick} size={12} color={Theme.color_background} />}
        </View>
      )}
    </View>
  </PressArea>
);

const styles = Theme.createStyle({
  row: { minHeight: 56, justifyContent: 'center' },
  line: Theme.borderStyle.border_shallow_top,
  content: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  faded: { opacity: 0.3 },
  label: { flex: 1, marginHorizontal: 12, fontSize: 15, lineHeight: 22, color: Theme.color_base_ },
  note: { color: Theme.color_secondary },
  ring: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: Theme.alpha(Theme.color_default_font, 0.45),
  },
  chosen: { borderWidth: 0, backgroundColor: Theme.color_theme },
});
