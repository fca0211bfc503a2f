import { useCallback, useRef } from 'react';
import { ScrollView, type LayoutChangeEvent } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { OutOfStockState } from '@/framework/api/records/goodsSearch';
import type { ChosenSku } from './chosenSkus';
import { rowHeight, SizeRow, type SizeRowProps } from './SizeRow';

interface Props extends Pick<SizeRowProps, 'arePricesHidden' | 'onChange'> {
  lines: readonly ChosenSku[];
  outofStock: readonly OutOfStockState[];
  /** The largest number of sizes of any colour: the sheet keeps its height when the colour changes. */
  mostRows: number;
}

/** With the colour tabs above them, 284. */
const MOST_HEIGHT = 240;

/** The sizes of one colour. When the keyboard opens, the row that is being edited stays visible. */
export const SizeRows = ({ lines, outofStock, mostRows, arePricesHidden, onChange }: Props) => {
  const view = useRef<ScrollView>(null);
  const tops = useRef(new Map<ChosenSku['sku_id'], number>());
  const focusedSku = useRef<ChosenSku['sku_id']>(undefined);

  const scrollToFocused = useCallback((): void => {
    const top = focusedSku.current === undefined ? undefined : tops.current.get(focusedSku.current);
    if (top !== undefined) view.current?.scrollTo({ y: top, animated: false });
  }, []);
  const handleFocus = useCallback(({ sku_id }: ChosenSku): void => {
    focusedSku.current = sku_id;
  }, []);
  const saveRowTop = useCallback(({ sku_id }: ChosenSku, { nativeEvent }: LayoutChangeEvent): void => {
    tops.current.set(sku_id, nativeEvent.layout.y);
  }, []);

  const [first] = lines;
  const height = first ? mostRows * rowHeight(first) : 0;
  return (
    <ScrollView
      ref={view}
      onLayout={scrollToFocused}
      style={styles.rows}
      contentContainerStyle={{ minHeight: Math.min(height, MOST_HEIGHT) }}
    >
      {lines.map((line, index) => (
        <SizeRow
          key={line.sku_id}
          line={line}
          shortage={outofStock.find(({ color, size }) => color === line.color && size === line.size)}
          isLast={index === lines.length - 1}
          arePricesHidden={arePricesHidden}
          onChange={onChange}
          onFocus={handleFocus}
          onLayout={saveRowTop}
        />
      ))}
    </ScrollView>
  );
};

const styles = Theme.createStyle({
  // Fills the space where the sheet keeps its initial height.
  rows: { flexGrow: 1, flexShrink: 1, maxHeight: MOST_HEIGHT },
});
