import { useState } from 'react';
import { Text, View } from 'react-native';
import { FootButton } from '@/components/form/FootButton';
import { arrowKeys } from '@/components/form/arrowKeys';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { openSheet } from '@/components/overlay/openSheet';
import { SheetFrame } from '@/components/sheet/SheetFrame';
import * as Theme from '@/components/theme/Theme';

interface Props {
  /** `choice` is undefined if the panel was closed without one. */
  onClose: (choice?: { outOfStock: boolean }) => void;
}

const choices = [
  { name: '全部有货', outOfStock: false },
  { name: '全部缺货', outOfStock: true },
];

const StockBatchSetPanel = ({ onClose }: Props) => {
  const [outOfStock, setOutOfStock] = useState(false);
  return (
    <SheetFrame title="批量设置" onClose={onClose}>
      <View role="radiogroup" {...arrowKeys('radio')}>
        {choices.map((choice) => {
          const isChosen = choice.outOfStock === outOfStock;
          return (
            <PressArea
              key={choice.name}
              role="radio"
              aria-checked={isChosen}
              onPress={() => setOutOfStock(choice.outOfStock)}
              style={styles.row}
            >
              <Text style={[styles.name, isChosen && styles.chosen]}>{choice.name}</Text>
              {isChosen && <ZIcon type={GLYPHS.tick} size={16} color={Theme.color_theme} />}
            </PressArea>
          );
        })}
      </View>
      <FootButton isInFrame text="确定" onPress={() => onClose({ outOfStock })} />
    </SheetFrame>
  );
};

/** Lets the owner mark all colours and sizes at once as in stock or out of stock. */
export const showStockSetPanel = (): Promise<{ outOfStock: boolean } | undefined> =>
  openSheet({ modalKey: 'stock_batch_set', label: '批量设置' }, (close) => <StockBatchSetPanel onClose={close} />);

const styles = Theme.createStyle({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  name: { fontSize: 14, lineHeight: 20, color: Theme.color_base_ },
  chosen: { fontWeight: Theme.text_weight_medium, color: Theme.color_theme },
});
