import { useState } from 'react';
import { Text } from 'react-native';
import { FootButton } from '@/components/form/FootButton';
import { ToggleRow } from '@/components/form/ToggleRow';
import * as Theme from '@/components/theme/Theme';
import { DrawerPage } from '@/parts/drawer/DrawerPage';
import { closeDrawer, openDrawer } from '@/parts/drawer/openDrawer';
import type { OrderFilter } from './OrderPages';

const rows = [
  { field: 'onlyOutOfStock', word: '缺货', rest: '商品的订单', start: '仅展示含' },
  { field: 'onlyPaySpread', word: '补差价', rest: '的订单', start: '仅展示需' },
] as const;

interface Props {
  filter: OrderFilter;
  onConfirm: (filter: OrderFilter) => void;
}

const Panel = ({ filter, onConfirm }: Props) => {
  const [chosen, setChosen] = useState(filter);
  const confirm = (): void => {
    if (rows.some(({ field }) => chosen[field] !== filter[field])) onConfirm(chosen);
    closeDrawer();
  };
  return (
    <DrawerPage foot={<FootButton text="确定" onPress={confirm} />}>
      {rows.map(({ field, start, word, rest }) => (
        <ToggleRow
          key={field}
          title={`${start}${word}${rest}`}
          isOn={chosen[field]}
          onChange={(isOn) => setChosen({ ...chosen, [field]: isOn })}
          style={styles.row}
        >
          {start}
          <Text style={styles.word}>{word}</Text>
          {rest}
        </ToggleRow>
      ))}
    </DrawerPage>
  );
};

/** A drawer with filters for all tabs, which apply only once its button is pressed. */
export const showOrderFilter = (props: Props): void =>
  openDrawer('order_list_filter', <Panel {...props} />, '筛选订单');

const styles = Theme.createStyle({
  row: {
    minHeight: 64,
    paddingHorizontal: 16,
    borderBottomWidth: 8,
    borderBottomColor: Theme.color_background_gray,
    backgroundColor: Theme.color_background,
  },
  word: { fontWeight: '600', color: Theme.color_hightlight },
});
