import { memo } from 'react';
import { Text, View, type LayoutChangeEvent } from 'react-native';
import { PlusMinusExtra } from '@/components/form/PlusMinusExtra';
import * as Theme from '@/components/theme/Theme';
import type { OutOfStockState } from '@/framework/api/records/goodsSearch';
import { parseDate } from '@/framework/date/parseDate';
import { getDateStr } from '@/utils/date/format';
import { getMinBatchSize } from '@/utils/item/batchSize';
import { priceRange } from '@/utils/money/priceRange';
import { priceText } from '@/parts/goods/priceText';
import type { ChosenSku } from './chosenSkus';

export interface SizeRowProps {
  line: ChosenSku;
  shortage?: OutOfStockState;
  isLast: boolean;
  arePricesHidden: boolean;
  onChange: (line: ChosenSku, count: number) => void;
  onFocus: (line: ChosenSku) => void;
  onLayout: (line: ChosenSku, event: LayoutChangeEvent) => void;
}

export const rowHeight = ({ supplyChain }: ChosenSku): number => (supplyChain.length > 0 ? 62 : 54);

const priceOf = ({ supplyChain, price2 }: ChosenSku): string => {
  const range = priceRange(supplyChain.map(({ supplyChainPrice }) => supplyChainPrice));
  if (!range) return priceText(price2);
  const prices = new Set([range.lowest, range.highest]);
  return [...prices].map(priceText).join('~');
};

const shortageText = ({ count, predictTime }: OutOfStockState): string =>
  [count && `近7天内缺货${count}件`, predictTime && `预计有货时间${getDateStr(parseDate(predictTime))}`]
    .filter(Boolean)
    .join('，');

/** One size with its price, its stock and the chosen count. */
export const SizeRow = memo(function SizeRow(props: SizeRowProps) {
  const { line, shortage, isLast, arePricesHidden, onChange } = props;
  const { size, num, count, supplyChain } = line;
  const isTiered = supplyChain.length > 0;
  const batch = getMinBatchSize(supplyChain, count);
  const shortageWords = shortage && shortageText(shortage);
  const change = (value: number): void => onChange(line, value);
  return (
    <View onLayout={(event) => props.onLayout(line, event)} style={[styles.box, !isLast && styles.ruled]}>
      <View style={[styles.row, { minHeight: rowHeight(line) }]}>
        <View style={[styles.facts, num === 0 && styles.soldOut]}>
          <Text numberOfLines={1} style={styles.size}>
            {size}
          </Text>
          {!arePricesHidden && <Text style={styles.price}>¥ {priceOf(line)}</Text>}
        </View>
        <View style={[styles.order, isTiered && styles.aboveBatch]}>
          {isTiered && <Text style={styles.stock}>库存 {num}</Text>}
          {num === 0 ? (
            <Text style={styles.none}>缺货</Text>
          ) : (
            <PlusMinusExtra
              size="big"
              label={size}
              count={count}
              minCount={0}
              maxCount={num}
              onPlus={change}
              onMinus={change}
              onChangeCount={change}
              onFocus={() => props.onFocus(line)}
            />
          )}
          {batch.showMinBatchSizeTip && <Text style={styles.batch}>最少{batch.minBatchSize}件起批</Text>}
        </View>
      </View>
      {Boolean(shortageWords) && <Text style={styles.shortageWords}>{shortageWords}</Text>}
    </View>
  );
});

const styles = Theme.createStyle({
  box: { marginHorizontal: 16 },
  ruled: { borderBottomWidth: Theme.border_width_sm, borderBottomColor: Theme.color_gray },
  row: { flexDirection: 'row', alignItems: 'center' },
  soldOut: { opacity: 0.5 },
  facts: { flex: 1, marginRight: 8 },
  size: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: Theme.color_theme_darker },
  price: { fontSize: 12, lineHeight: 18, fontVariant: ['tabular-nums'], color: Theme.color_secondary },
  stock: { ...Theme.commonStyles.font_brief, marginRight: 12, fontVariant: ['tabular-nums'] },
  none: { ...Theme.commonStyles.font_hightlight, marginRight: 8 },
  order: { flexDirection: 'row', alignItems: 'center' },
  // The space is always reserved: a stepper must not move under the thumb.
  aboveBatch: { paddingTop: 2, paddingBottom: 16 },
  batch: { position: 'absolute', bottom: 0, right: 0, fontSize: 11, lineHeight: 14, color: Theme.color_theme_orange },
  shortageWords: {
    marginBottom: 8,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 6,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    color: Theme.color_secondary,
    backgroundColor: Theme.color_background_gray,
  },
});
