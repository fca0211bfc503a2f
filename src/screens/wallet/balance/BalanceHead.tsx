import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Skeleton, SkeletonBlock } from '@/components/skeleton/Skeleton';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { formatPrice } from '@/utils/common/formatPrice';
import { usableYuan } from './wallet';

const white = Theme.color_background;
/** From this amount on, the text is set smaller. */
const LONG_AMOUNT = 100000000;

/** For browsers, which don't shrink a text to fit. */
const fontSizeFor = (text: string): number => Math.min(48, (Theme.SCREEN_WIDTH - 48) / text.length / 0.6);

interface Props {
  onTransfer: () => void;
  /** Present when the amounts couldn't be loaded. */
  onRetry?: () => unknown;
}

/** The balance, the old balance that has to be moved first, and the amount of pending withdrawals. */
export const BalanceHead = ({ onTransfer, onRetry }: Props) => {
  const count = useStored(STATEKEYS.USER_COUNT);
  const { withdrawingMoney = 0 } = useStored(STATEKEYS.USER_WITHDRAW_STATE) ?? {};
  const usable = usableYuan(count);
  const text = formatPrice(usable);
  /** While loading, a 0 would look like an empty wallet. After a failure the notice explains it. */
  const isLoading = count?.balance === undefined && !onRetry;
  return (
    <View style={styles.head}>
      <View style={styles.top}>
        <Text style={styles.caption}>可用金额(元)</Text>
        {onRetry && (
          <PressArea hitSlop={10} onPress={onRetry} style={styles.notice}>
            <ZIcon type={GLYPHS.info} size={12} color={Theme.color_theme} />
            <Text style={styles.noticeText}> 金额未更新，点击重试</Text>
          </PressArea>
        )}
      </View>
      {isLoading ? (
        <Skeleton style={styles.awaited}>
          <SkeletonBlock style={styles.figure} />
        </Skeleton>
      ) : (
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          style={[styles.money, { fontSize: fontSizeFor(text) }, usable > LONG_AMOUNT && styles.longMoney]}
        >
          {text}
        </Text>
      )}
      <View style={styles.others}>
        <PressArea hitSlop={12} onPress={onTransfer} style={styles.other}>
          <ZIcon type={GLYPHS.info} size={14} color={white} />
          <Text style={styles.text}> 待转移：¥{isLoading ? '--' : formatPrice(count?.oldBalance ?? 0)}</Text>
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
  top: { height: 18, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  notice: {
    height: 26,
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 13,
    backgroundColor: white,
  },
  noticeText: { fontSize: 12, lineHeight: 16, fontWeight: '600', color: Theme.color_theme },
  caption: { fontSize: 13, lineHeight: 18, color: white },
  money: { lineHeight: 64, fontWeight: '700', color: white, fontVariant: ['tabular-nums'] },
  awaited: { height: 64, justifyContent: 'center' },
  figure: { width: 160, height: 36, backgroundColor: Theme.alpha(white, 0.35) },
  longMoney: { fontSize: 40 },
  others: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 12 },
  other: { flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: 14, lineHeight: 20, color: white, fontVariant: ['tabular-nums'] },
  line: { width: 1, height: 12, marginHorizontal: 20, backgroundColor: Theme.alpha(white, 0.6) },
});
