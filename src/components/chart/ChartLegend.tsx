import type { Ref } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';

interface Props {
  ref?: Ref<View>;
  entries: readonly { name: string; colour: string }[];
  hidden: ReadonlySet<string>;
  onToggle: (name: string) => void;
  /** The number of entries in a row. Without it they are centred side by side. */
  columns?: number;
  isCentred?: boolean;
}

/** The legend of a chart. A tap hides or shows a series. */
export const ChartLegend = ({ ref, entries, hidden, onToggle, columns, isCentred = true }: Props) => (
  <View ref={ref} style={[styles.legend, columns !== undefined && styles.block]}>
    {entries.map(({ name, colour }) => {
      const isHidden = hidden.has(name);
      return (
        <PressArea
          key={name}
          keepsFocus
          role="checkbox"
          aria-checked={!isHidden}
          aria-label={name}
          hitSlop={columns === undefined ? { top: 8, bottom: 8 } : undefined}
          onPress={() => onToggle(name)}
          style={[
            styles.entry,
            columns === undefined ? styles.free : [styles.inColumns, { width: `${100 / columns}%` }],
            isCentred && styles.centred,
          ]}
        >
          <View style={[styles.square, { backgroundColor: isHidden ? Theme.color_gray : colour }]} />
          <Text numberOfLines={1} style={[styles.name, isHidden && styles.hiddenName]}>
            {name}
          </Text>
        </PressArea>
      );
    })}
  </View>
);

const styles = Theme.createStyle({
  legend: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center', justifyContent: 'center' },
  block: { width: '100%', justifyContent: 'flex-start' },
  entry: { minHeight: 24, flexDirection: 'row', alignItems: 'center' },
  free: { marginHorizontal: 9 },
  // Its neighbours above and below leave no room beside it.
  inColumns: { minHeight: 36 },
  centred: { justifyContent: 'center' },
  square: { width: 8, height: 8, marginRight: 6 },
  name: { flexShrink: 1, fontSize: 12, lineHeight: 16, color: Theme.color_base },
  hiddenName: { color: Theme.color_grey },
});
