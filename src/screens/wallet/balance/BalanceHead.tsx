import { Text, View } from 'react-native';
import { PressArea } from '../../../components/form/PressArea';
import { GLYPHS } from '../../../components/icon/GLYPHS';
import { ZIcon } from '../../../components/icon/ZIcon';
import * as Theme from '../../../components/theme/Theme';
import { Navigator } from '../../../framework/navigation/Navigator';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { useStored } from '../../../framework/store/useStored';
import { formatPrice } from '../../../utils/common/formatPrice';
import { usableYuan } from './wallet';

const white = Theme.color_background;
/** From here on the figure needs smaller letters. */
const LONG = 100000000;

/** Browsers don't shrink a text to its room. */
const fitting = (text: string): number => Math.min(48, (Theme.SCREEN_WIDTH - 48) / text.length / 0.6);

/** How much there is, what has to be moved first, and what is on its way to the bank. */
export const BalanceHead = ({ onMove }: { onMove: () => void }) => {
  const count = useStored(STATEKEYS.USER_COUNT);
  const { withdrawingMoney = 0 } = useStored(STATEKEYS.USER_WITHDRAW_STATE) ?? {};
  const usable = usableYuan(count);
  const text = formatPrice(usable);
  return (
    <View style={styles.head}>
      <Text style={styles.caption}>可用金额(元)</Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[styles.money, { fontSize: fitting(text) }, usable > LONG && styles.longMoney]}
      >
        {text}
      </Text>
      <View style={styles.others}>
        <PressArea hitSlop={12} onPress={onMove} style={styles.other}>
          <ZIcon type={GLYPHS.info} size={14} color={white} />
          <Text style={styles.text}> 待转移：¥{formatPrice(count?.oldBalance)}</Text>
        </PressArea>
        {!Theme.isEnlarged && <View style={styles.line} />}
        <PressArea hitSlop={12} onPress={() => Navigator.to('ROUTES_USER_FREEZE_WITHDRAW_ORDERS')} style={styles.other}>
          <Text style={styles.text}>待处理：¥{formatPrice(withdrawingMoney)} </Text>
          <ZIcon type={GLYPHS.right} size={12} color={white} />
        </PressArea>
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  head: { paddingTop: 12, paddingHorizontal: 24, paddingBottom: 20 },
  caption: { fontSize: 13, lineHeight: 18, color: white },
  money: { lineHeight: 64, fontWeight: '700', color: white, fontVariant: ['tabular-nums'] },
  longMoney: { fontSize: 40 },
  others: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 12 },
  other: { flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: 14, lineHeight: 20, color: white, fontVariant: ['tabular-nums'] },
  line: { width: 1, height: 12, marginHorizontal: 20, backgroundColor: Theme.alpha(white, 0.6) },
});
