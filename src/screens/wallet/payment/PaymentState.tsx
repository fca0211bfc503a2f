import { Text, View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import DotLoadingIcon from '@/components/lottie/DotLoadingIcon.json';
import * as Theme from '@/components/theme/Theme';
import type { TradeRecord } from '@/framework/api/records/trade';
import { useAnnouncement } from '@/platform/announce';
import { Lottie } from '@/platform/lottie';
import type { ResultTexts } from './resultTexts';
import { isEnded, isPaid } from '@/utils/payment/trades';

interface Props {
  trade?: TradeRecord;
  texts: ResultTexts;
}

const SIZE = 56;

const Mark = ({ icon, color }: { icon: string; color: string }) => (
  <View style={[styles.mark, { backgroundColor: color }]}>
    <ZIcon type={icon} size={SIZE / 2} color={Theme.color_background} />
  </View>
);

/** The trade's state: paid, refused or not known yet. */
export const PaymentState = ({ trade, texts }: Props) => {
  const hasPaid = trade && isPaid(trade);
  const hasFailed = trade && isEnded(trade);
  const text = hasPaid ? texts.success : hasFailed ? texts.fail : texts.process;
  useAnnouncement(text);
  return (
    <View role="status" style={styles.block}>
      {hasPaid && <Mark icon={GLYPHS.tick} color={Theme.companions.in_stock} />}
      {hasFailed && <Mark icon={GLYPHS.close} color={Theme.color_theme} />}
      {!hasPaid && !hasFailed && <Lottie source={DotLoadingIcon} isPlaying isLooping style={styles.dots} />}
      <Text key={text} style={styles.text}>
        {text}
      </Text>
    </View>
  );
};

const styles = Theme.createStyle({
  block: { alignItems: 'center', paddingVertical: 40 },
  mark: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, alignItems: 'center', justifyContent: 'center' },
  dots: { width: SIZE, height: SIZE },
  text: { marginTop: 16, fontSize: 18, lineHeight: 26, fontWeight: '600', color: Theme.color_theme_darker },
});
