import { useEffect, useRef } from 'react';
import { Keyboard, Text, View } from 'react-native';
import { PlusMinusExtra } from '@/components/form/PlusMinusExtra';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { CartInfo } from '@/framework/api/records/cart';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { getMinBatchSize } from '@/utils/item/batchSize';
import { toYuan } from '@/utils/money/fen';
import { tiersOf, unitPrice } from '@/utils/order/unitPrice';
import { isSameSku } from '../lines/processSkuChange';

interface Props {
  /** With the buyer's pending change. */
  line: CartInfo;
  /** `isStep`: changed with + or -, not typed. */
  onCount: (count: number, isStep?: boolean) => void;
  onSku: () => void;
}

/** The list recycles rows: digits typed for one line must not reach the next. */
const useKeyboardDismissal = (lineId: number) => {
  const isTyping = useRef(false);
  useEffect(
    () => () => {
      if (isTyping.current) Keyboard.dismiss();
    },
    [lineId],
  );
  const setTyping = (isFocused: boolean) => (): void => {
    isTyping.current = isFocused;
  };
  return { onFocus: setTyping(true), onBlur: setTyping(false) };
};

/** Colour and size, price and count of a line that can be ordered. */
export const BuyableBody = ({ line, onCount, onSku }: Props) => {
  const typing = useKeyboardDismissal(line.id);
  const price = unitPrice(line);
  const stock = line.skus?.find((sku) => isSameSku(sku, line))?.count ?? 0;
  const { minBatchSize, showMinBatchSizeTip } = getMinBatchSize(tiersOf(line), line.count);
  return (
    <>
      <PressArea
        aria-label={`${[line.color, line.size].filter(Boolean).join('、')}，修改颜色尺码`}
        hitSlop={{ top: 4, bottom: 10, right: 16 }}
        onPress={onSku}
        style={styles.chip}
      >
        <View style={styles.names}>
          {Boolean(line.color) && (
            <Text numberOfLines={1} style={styles.sku}>
              {line.size ? `${line.color}、` : line.color}
            </Text>
          )}
          {Boolean(line.size) && (
            <Text numberOfLines={1} style={styles.sku}>
              {line.size}
            </Text>
          )}
        </View>
        <ZIcon type={GLYPHS.down} size={10} color={Theme.color_assist} marginLeft={6} />
      </PressArea>
      <View style={[styles.foot, showMinBatchSizeTip && styles.aboveTip]}>
        {price ? (
          <PriceFigure price={toYuan(price)} size={18} style={styles.price} />
        ) : (
          <Text style={styles.noPrice}>价格异常</Text>
        )}
        <View>
          <PlusMinusExtra
            {...typing}
            size="big"
            count={line.count}
            minCount={1}
            maxCount={stock}
            onPlus={(count) => onCount(count, true)}
            onMinus={(count) => onCount(count, true)}
            onChangeCount={(count) => onCount(count)}
          />
          {showMinBatchSizeTip && <Text style={styles.batch}>{`最少${minBatchSize}件起批`}</Text>}
        </View>
      </View>
    </>
  );
};

const styles = Theme.createStyle({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    marginVertical: 4,
    paddingVertical: 3,
    paddingHorizontal: 7,
    borderRadius: 4,
    backgroundColor: Theme.companions.chip_fill,
  },
  // A size that has no room beside its colour stands below it.
  names: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap' },
  sku: { maxWidth: '100%', fontSize: 12, lineHeight: 16, color: Theme.color_base },
  foot: {
    marginTop: 'auto',
    ...(Theme.isEnlarged
      ? { alignItems: 'flex-start' }
      : // A count that has no room beside its price stands below it: a cut price looks like a tenth of it.
        { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' }),
  },
  aboveTip: { marginBottom: 6 },
  price: { flexShrink: 1 },
  noPrice: { ...Theme.commonStyles.font_hightlight, fontSize: 13 },
  batch: { position: 'absolute', top: 29, right: 0, fontSize: 11, lineHeight: 12, color: Theme.color_theme_orange },
});
