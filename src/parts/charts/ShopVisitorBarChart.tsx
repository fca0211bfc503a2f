import { useState } from 'react';
import { Easing, Text, View } from 'react-native';
import { ChartLegend } from '@/components/chart/ChartLegend';
import { Growing } from '@/components/chart/Growing';
import * as Theme from '@/components/theme/Theme';
import { checkShopTrendChartNoti } from '../guidance/chartTips';
import { tipKeys } from '../guidance/tipKeys';
import { formatCount } from './formatCount';
import { toggled } from './toggled';
import { useLegendTip } from './useLegendTip';

export interface VisitorSeries {
  name: string;
  details: readonly { date: string; value: number }[];
}

interface RowProps {
  segments: readonly { name: string; value: number; colour: string }[];
  /** The value of a bar over the whole width. */
  max: number;
}

const colours = ['#1890FF', '#4ECB73'];
const ROW = 32;
const LEGEND = 32;
const BOUNCE = Easing.elastic(1.2);

/** One day: a segment for each series, all days on the same scale. */
const StackedBarRow = ({ segments, max }: RowProps) => (
  <View style={styles.bar}>
    {segments.map(({ name, value, colour }) => (
      <View key={name} style={{ width: `${(100 * value) / max}%`, backgroundColor: colour }} />
    ))}
  </View>
);

export const heightOfBars = (days: number): number => ROW * days + LEGEND;

/** Horizontal bars, one for each day, and a legend that hides and shows series. */
export const ShopVisitorBarChart = ({ series }: { series: readonly VisitorSeries[] }) => {
  const [hidden, setHidden] = useState<ReadonlySet<string>>(new Set());
  const legend = useLegendTip(tipKeys.shopTrendChart, checkShopTrendChartNoti);
  const days = series[0]?.details ?? [];
  const sumOf = (index: number, shown = series): number =>
    shown.reduce((sum, { details }) => sum + (details[index]?.value ?? 0), 0);
  // Hidden series count, too: the scale stays while bars shrink.
  const max = 1.2 * Math.max(1, ...days.map((_day, index) => sumOf(index)));
  const entries = series.map(({ name }, index) => ({ name, colour: colours[index] ?? Theme.color_grey }));
  const shown = series.filter(({ name }) => !hidden.has(name));
  const totals = days.map((_day, index) => formatCount(sumOf(index, shown)));
  return (
    <View>
      <View
        accessible
        role="img"
        aria-label={days.map(({ date }, index) => `${date} ${totals[index]}`).join('，')}
        style={styles.chart}
      >
        <View style={styles.days}>
          {days.map(({ date }) => (
            <Text key={date} numberOfLines={1} style={styles.day}>
              {date}
            </Text>
          ))}
        </View>
        <View style={styles.plot}>
          <Growing key={[...hidden].join()} from="left" easing={BOUNCE} delay={hidden.size > 0 ? 0 : 200}>
            {days.map(({ date }, index) => (
              <StackedBarRow
                key={date}
                max={max}
                segments={entries.map((entry, place) => ({
                  ...entry,
                  value: hidden.has(entry.name) ? 0 : (series[place]?.details[index]?.value ?? 0),
                }))}
              />
            ))}
          </Growing>
          {days.map(({ date }, index) => (
            <Text
              key={date}
              style={[styles.total, { top: index * ROW, left: `${(100 * sumOf(index, shown)) / max}%` }]}
            >
              {totals[index]}
            </Text>
          ))}
        </View>
      </View>
      <ChartLegend
        ref={legend}
        entries={entries}
        hidden={hidden}
        onToggle={(name) => setHidden(toggled(hidden, name))}
      />
    </View>
  );
};

const styles = Theme.createStyle({
  chart: { flexDirection: 'row', marginBottom: 8 },
  days: { width: 46, paddingRight: 8, borderRightWidth: 1, borderRightColor: Theme.color_gray },
  day: { height: ROW, fontSize: 12, lineHeight: ROW, textAlign: 'right', color: Theme.color_base },
  plot: { flex: 1 },
  bar: { height: 6, flexDirection: 'row', marginVertical: (ROW - 6) / 2 },
  total: {
    position: 'absolute',
    marginLeft: 6,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '700',
    color: Theme.color_base_,
  },
});
