import { useState } from 'react';
import { Text, View } from 'react-native';
import { ChartLegend } from '@/components/chart/ChartLegend';
import { LineChart } from '@/components/chart/LineChart';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import { checkUploadTrendLineChartNoti } from '../guidance/chartTips';
import { tipKeys } from '../guidance/tipKeys';
import { toggled } from './toggled';
import { useLegendTip } from './useLegendTip';

export interface TrendSeries {
  name: string;
  items: readonly { date: string; value: number }[];
  total?: number;
}

interface Props {
  title: string;
  series: readonly TrendSeries[];
  colourOf: (name: string) => string;
  /** Entries in a row of the legend. */
  columns: 2 | 4;
}

const REST = '其他';

/** The largest first, equal ones by name, and the collective entry at the end. */
const inOrder = (one: { name: string; value: number }, other: { name: string; value: number }): number =>
  Number(one.name === REST) - Number(other.name === REST) ||
  other.value - one.value ||
  (one.name < other.name ? -1 : 1);

/** For a legend of two rows. */
export const heightOfLines = (): number => 380;

/** A line for each series. Touching a day shows its figures, and the legend hides and shows lines. */
export const TrendLineChart = ({ title, series, colourOf, columns }: Props) => {
  const [hidden, setHidden] = useState<ReadonlySet<string>>(new Set());
  const [selected, setSelected] = useState<number>();
  const legend = useLegendTip(tipKeys.uploadTrendLineChart, checkUploadTrendLineChartNoti);
  const days = series[0]?.items ?? [];
  const shown = series.filter(({ name }) => !hidden.has(name));
  const figuresOf = (place: number) =>
    shown.map(({ name, items }) => ({ name, value: items[place]?.value ?? 0 })).sort(inOrder);
  const isRight = selected !== undefined && selected > (days.length - 1) / 2;
  const place = `${(100 * (selected ?? 0)) / Math.max(days.length - 1, 1)}%` as const;
  return (
    <View>
      <View>
        <LineChart
          aria-label={title}
          lines={shown.map(({ name, items }) => ({
            name,
            colour: colourOf(name),
            values: items.map(({ value }) => value),
          }))}
          labels={days.map(({ date }) => date)}
          selected={selected}
          onSelect={setSelected}
          describe={(day) =>
            [days[day]?.date, ...figuresOf(day).map(({ name, value }) => `${name} ${value}`)].join('，')
          }
        />
        {shown.length === 0 && (
          <View pointerEvents="none" style={styles.nothing}>
            <Text style={Theme.commonStyles.font_brief}>请选择要查看上传趋势的平台</Text>
          </View>
        )}
        {selected !== undefined && shown.length > 0 && (
          <View
            pointerEvents="box-none"
            style={[styles.tipRow, isRight ? { right: `${100 - Number.parseFloat(place)}%` } : { left: place }]}
          >
            <PressArea aria-label="关闭数据" onPress={() => setSelected(undefined)} style={styles.tip}>
              <Text style={styles.tipDay}>{days[selected]?.date}</Text>
              {figuresOf(selected).map(({ name, value }) => (
                <View key={name} style={styles.tipLine}>
                  <Text numberOfLines={1} style={styles.tipName}>
                    {name}
                  </Text>
                  <Text style={styles.tipValue}>{value}</Text>
                </View>
              ))}
            </PressArea>
          </View>
        )}
      </View>
      <View style={styles.legend}>
        <ChartLegend
          ref={legend}
          entries={series.map(({ name }) => ({ name, colour: colourOf(name) }))}
          hidden={hidden}
          onToggle={(name) => setHidden(toggled(hidden, name))}
          columns={columns}
          isCentred={columns === 2}
        />
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  nothing: { ...Theme.absoluteFillObject, alignItems: 'center', justifyContent: 'center' },
  tipRow: { position: 'absolute', bottom: 16, marginHorizontal: 10 },
  tip: {
    minWidth: 112,
    padding: 9,
    borderWidth: 1,
    borderColor: Theme.color_gray,
    borderRadius: 6,
    backgroundColor: Theme.color_background,
  },
  tipDay: { fontSize: 12, lineHeight: 18, fontWeight: '700', color: Theme.color_theme_darker },
  tipLine: { flexDirection: 'row', justifyContent: 'space-between' },
  tipName: { flexShrink: 1, marginRight: 16, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  tipValue: { fontSize: 12, lineHeight: 18, fontWeight: '700', color: Theme.color_theme_darker },
  legend: { marginTop: 8 },
});
