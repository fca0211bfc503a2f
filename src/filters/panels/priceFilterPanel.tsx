import { useState } from 'react';
import { Text, View } from 'react-native';
import { TextInput } from '@/components/form/TextInput';
import * as Theme from '@/components/theme/Theme';
import type { FilterItem, FilterMap, FilterPanel, SectionProps } from '../FilterPanel';
import { SectionFrame } from '../parts/SectionFrame';
import { select, selectedIn } from '../state/filterMap';
import { FilterPanelSection } from './FilterPanelSection';

export const PriceFilterType = { minPrice: 'price_egt', maxPrice: 'price_elt' } as const;

type Bound = number | undefined;

const toBound = (text: string): Bound => {
  const price = Number.parseFloat(text.replaceAll(/,(?=\d{3}(?!\d))/g, ''));
  return Number.isFinite(price) && price >= 0 ? price : undefined;
};

export const priceItem = (lowest: Bound, highest: Bound): FilterItem => ({
  name: '自定义',
  values: [
    { type: PriceFilterType.minPrice, value: lowest },
    { type: PriceFilterType.maxPrice, value: highest },
  ],
});

const boundsOf = (item?: FilterItem): [lowest: Bound, highest: Bound] => {
  const [lowest, highest] = (item?.values ?? []).map(({ value }) => value as Bound);
  return [lowest, highest];
};

const isCrossed = (lowest: Bound, highest: Bound): boolean =>
  lowest !== undefined && highest !== undefined && lowest > highest;

interface FieldProps {
  label: string;
  value: Bound;
  onChange: (value: Bound) => void;
  onBlur: () => void;
}

/** Keeps the text as it is typed: "12." may become "12.5". */
const PriceField = ({ label, value, onChange, onBlur }: FieldProps) => {
  const [text, setText] = useState(String(value ?? ''));
  const shown = toBound(text) === value ? text : String(value ?? '');
  return (
    <TextInput
      aria-label={label}
      placeholder={label}
      inputMode="decimal"
      maxLength={15}
      value={shown}
      onChangeText={(typed) => {
        setText(typed);
        onChange(toBound(typed));
      }}
      onBlur={onBlur}
      style={styles.field}
    />
  );
};

/** Two fields for the prices, and below them the panel's price ranges. */
const PriceSection = ({ panel, filters, style, onSelectChanged }: SectionProps) => {
  const [lowest, highest] = boundsOf(filters?.selectedItems[0]);
  const choose = (from: Bound, to: Bound, isTyping = false): void =>
    onSelectChanged(priceItem(from, to), from !== undefined || to !== undefined, isTyping);
  /** Of two prices that cross, the one whose field was just left gives way. */
  const leave = (other: Bound) => (): void =>
    isCrossed(lowest, highest) ? choose(other, other) : choose(lowest, highest);
  return (
    <SectionFrame title={panel.panelName} style={style}>
      <View style={styles.fields}>
        <PriceField
          label="最低价"
          value={lowest}
          onChange={(typed) => choose(typed, highest, true)}
          onBlur={leave(highest)}
        />
        <Text style={styles.dash}>—</Text>
        <PriceField
          label="最高价"
          value={highest}
          onChange={(typed) => choose(lowest, typed, true)}
          onBlur={leave(lowest)}
        />
      </View>
      <FilterPanelSection panel={panel} filters={filters} style={styles.ranges} onSelectChanged={onSelectChanged} />
    </SectionFrame>
  );
};

export const priceFilterPanel: FilterPanel = {
  key: 'priceFilterPanel',
  panelName: '价格',
  items: [],
  customPanelContent: (props) => <PriceSection {...props} />,
};

/** For a price that was still being typed: a lowest one above the highest is lowered to it. */
export const withValidPriceRange = (filters: FilterMap): FilterMap => {
  const [lowest, highest] = boundsOf(selectedIn(filters, priceFilterPanel)[0]);
  return isCrossed(lowest, highest) ? select(filters, priceFilterPanel, [priceItem(highest, highest)]) : filters;
};

const styles = Theme.createStyle({
  fields: { flexDirection: 'row', alignItems: 'center', paddingBottom: 12 },
  field: {
    flex: 1,
    height: 36,
    borderRadius: 5,
    textAlign: 'center',
    color: Theme.color_theme_darker,
    backgroundColor: Theme.companions.chip_fill,
  },
  ranges: { marginBottom: 0, paddingHorizontal: 0, paddingBottom: 0 },
  dash: { marginHorizontal: 8, color: Theme.color_default_font },
});
