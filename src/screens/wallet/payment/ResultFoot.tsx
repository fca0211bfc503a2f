import { Text, View } from 'react-native';
import { BarPill } from '@/components/bottombar/BarPill';
import { FootButton } from '@/components/form/FootButton';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import type { ResultTexts } from './resultTexts';
import { isEnded, isPaid } from '@/utils/payment/trades';
import type { TradeView } from './TradePoller';

interface Props {
  view: TradeView;
  texts: ResultTexts;
  onExit: () => unknown;
}

/** The buttons that lead on from the result. */
export const ResultFoot = ({ view, texts, onExit }: Props) => {
  const { trade, seconds, isSlow } = view;
  if (trade && isEnded(trade)) return <FootButton text={texts.retryBtn} onPress={() => Navigator.back()} />;
  if (trade && isPaid(trade)) {
    return (
      <View style={styles.bar}>
        <Text style={styles.count}>
          <Text style={styles.seconds}>{seconds}</Text> 秒后{texts.backBtn}
        </Text>
      </View>
    );
  }
  if (!isSlow) return null;
  return (
    <View style={styles.bar}>
      <BarPill kind="side" isLone name="先返回，稍后再看结果" onPress={onExit} style={styles.leave} />
    </View>
  );
};

const styles = Theme.createStyle({
  bar: {
    ...Theme.borderStyle.border_shallow_top,
    height: 48 + Theme.IPHONE_X_LANDSCOPE,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    backgroundColor: Theme.color_background,
  },
  count: {
    flex: 1,
    height: 40,
    fontSize: 15,
    lineHeight: 40,
    textAlign: 'center',
    borderRadius: 20,
    overflow: 'hidden',
    color: Theme.color_secondary,
    backgroundColor: Theme.companions.chip_fill,
  },
  seconds: { fontWeight: '700', color: Theme.color_theme },
  leave: { flex: 1 },
});
