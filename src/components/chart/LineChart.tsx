import { useInsertionEffect, useState } from 'react';
import { Text, View } from 'react-native';
import Svg, { Line, Path } from 'react-native-svg';
import { sliderProps } from '../form/sliderProps';
import * as Theme from '../theme/Theme';
import { createPointer } from './createPointer';
import { Growing } from './Growing';
import { smoothPath } from './smoothPath';

export interface ChartLine {
  name: string;
  colour: string;
  /** One for each label. */
  values: readonly number[];
}

interface Props {
  lines: readonly ChartLine[];
  /** Shown below the chart, as many as there is room for. */
  labels: readonly string[];
  /** Index of the selected label. */
  selected?: number;
  onSelect: (place?: number) => void;
  /** Text for screen readers. */
  describe: (place: number) => string;
  'aria-label': string;
  height?: number;
}

/** Number of rows in the grid, and of steps between visible labels. */
const ROWS = 4;
const STEPS = 5;
const LABELS = 24;

/** The indexes of the visible labels: evenly spaced ones, and the last one, which replaces any that would touch it. */
const labelIndexes = (count: number): number[] => {
  const step = Math.max(1, Math.ceil((count - 1) / STEPS));
  const indexes = Array.from({ length: Math.ceil(count / step) }, (_, index) => index * step);
  const last = count - 1;
  return last - (indexes.at(-1) ?? 0) < step / 2 ? [...indexes.slice(0, -1), last] : [...indexes, last];
};

/** A chart of lines with common labels. A tap or a horizontal drag selects a label. */
export const LineChart = ({ lines, labels, selected, onSelect, describe, height = 300, ...words }: Props) => {
  const [width, setWidth] = useState(0);
  const plot = height - LABELS;
  const last = Math.max(labels.length - 1, 1);
  const top = Math.max(1, ...lines.flatMap(({ values }) => values)) * 1.1;
  const xOf = (place: number): number => (width * place) / last;
  const yOf = (value: number): number => plot - (plot * value) / top;

  const [pointer] = useState(createPointer);
  useInsertionEffect(() => pointer.update({ width, last, selected, onSelect }));

  const step = (by: 1 | -1): void => onSelect(Math.min(last, Math.max(0, (selected ?? last + (by > 0 ? 0 : 1)) + by)));

  return (
    <View
      {...pointer.drawing}
      {...sliderProps({ max: last, now: selected ?? last, text: describe(selected ?? last) }, step)}
      {...words}
      // A hidden tab has no width in the browser: the chart would be drawn anew whenever people come back.
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}
      style={[styles.chart, { height }]}
    >
      {width > 0 && (
        <View pointerEvents="none">
          <Svg width={width} height={plot} style={styles.grid}>
            {Array.from({ length: ROWS + 1 }, (_, row) => {
              const y = Math.min(plot - 0.5, Math.max(0.5, (plot * row) / ROWS));
              return <Line key={row} x1={0} x2={width} y1={y} y2={y} stroke={Theme.color_line} />;
            })}
            {labelIndexes(labels.length).map((place) => {
              const x = Math.min(width - 0.5, Math.max(0.5, xOf(place)));
              return <Line key={place} x1={x} x2={x} y1={0} y2={plot} stroke={Theme.color_line} />;
            })}
          </Svg>
          <Growing from="bottom left" style={{ width, height: plot }}>
            <Svg width={width} height={plot}>
              {lines.map(({ name, colour, values }) => (
                <Path
                  key={name}
                  d={smoothPath(values.map((value, place) => ({ x: xOf(place), y: yOf(value) })))}
                  stroke={colour}
                  strokeWidth={1.5}
                  strokeLinejoin="round"
                  fill="none"
                />
              ))}
            </Svg>
          </Growing>
          {selected !== undefined && lines.length > 0 && (
            <View style={[styles.pointer, { left: Math.min(xOf(selected), width - 1), height: plot }]} />
          )}
          {labelIndexes(labels.length).map((place) => (
            <Text
              key={place}
              numberOfLines={1}
              style={[styles.label, place === last ? styles.lastLabel : { left: place === 0 ? 0 : xOf(place) - 20 }]}
            >
              {labels[place]}
            </Text>
          ))}
        </View>
      )}
      <View {...pointer.tapping} style={Theme.absoluteFillObject} />
    </View>
  );
};

const styles = Theme.createStyle({
  chart: { width: '100%', ...({ touchAction: 'pan-y', userSelect: 'none' } as object) },
  grid: { position: 'absolute' },
  pointer: {
    position: 'absolute',
    width: 1,
    borderLeftWidth: 1,
    borderStyle: 'dashed',
    borderColor: Theme.color_secondary,
  },
  label: { position: 'absolute', bottom: -LABELS, fontSize: 11, lineHeight: 16, color: Theme.color_secondary },
  lastLabel: { right: 0 },
});
