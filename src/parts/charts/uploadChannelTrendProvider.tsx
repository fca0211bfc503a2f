import * as Theme from '@/components/theme/Theme';
import type { ShopShareDay } from '@/framework/api/records/shareLog';
import type { ChartProvider } from './ChartProvider';
import { dayLabel, dayLabelsOf } from './daysOf';
import { channelName, fetchUploads } from './fetchUploads';
import { heightOfLines, TrendLineChart, type TrendSeries } from './TrendLineChart';

/** The uploads of each channel on each day; unknown channels are combined. */
export const toTrends = (answer: readonly ShopShareDay[], labels: readonly string[]): TrendSeries[] => {
  const totals = new Map<string, Map<string, number>>();
  for (const { date, items } of answer) {
    const day = dayLabel(date);
    for (const { channel, total } of items) {
      const name = channelName(channel);
      const ofName = totals.get(name) ?? new Map<string, number>();
      totals.set(name, ofName.set(day, (ofName.get(day) ?? 0) + Number(total || 0)));
    }
  }
  return [...totals]
    .map(([name, ofName]) => {
      const items = labels.map((date) => ({ date, value: ofName.get(date) ?? 0 }));
      return { name, items, total: items.reduce((sum, { value }) => sum + value, 0) };
    })
    .sort((one, other) => other.total - one.total || (one.name < other.name ? -1 : 1));
};

/** The channels through which customers uploaded a stall's goods, by day. */
export const uploadChannelTrendProvider: ChartProvider<{ list: TrendSeries[] }> = {
  title: '客户上款方式趋势',
  getData: async (from, to, shopInfo) => {
    const list = toTrends(await fetchUploads(from, to, shopInfo), dayLabelsOf(from, to));
    return list.length > 0 ? { list } : undefined;
  },
  getChart: ({ list }) => (
    <TrendLineChart title="客户上款方式趋势" series={list} colourOf={Theme.getChannelColor} columns={4} />
  ),
  heightOf: heightOfLines,
};
