import * as Theme from '../../components/theme/Theme';
import type { ShopShareDay } from '../../framework/api/records/shareLog';
import type { ChartProvider } from './ChartProvider';
import { dayLabel, daysOf } from './daysOf';
import { channelName, fetchUploads } from './fetchUploads';
import { heightOfLines, TrendLineChart, type TrendSeries } from './TrendLineChart';

/** Uploads of each channel on each day; unknown channels count together. */
export const toTrends = (answer: readonly ShopShareDay[], days: readonly Date[]): TrendSeries[] => {
  const totals = new Map<string, Map<string, number>>();
  for (const { date, items } of answer)
    for (const { channel, total } of items) {
      const name = channelName(channel);
      const ofName = totals.get(name) ?? new Map<string, number>();
      const day = dayLabel(date);
      totals.set(name, ofName.set(day, (ofName.get(day) ?? 0) + Number(total || 0)));
    }
  return [...totals]
    .map(([name, ofName]) => {
      const items = days.map((day) => ({ date: dayLabel(day), value: ofName.get(dayLabel(day)) ?? 0 }));
      return { name, items, total: items.reduce((sum, { value }) => sum + value, 0) };
    })
    .sort((one, other) => other.total - one.total || (one.name < other.name ? -1 : 1));
};

/** By which ways customers took a stall's goods, day by day. */
export const uploadChannelTrendProvider: ChartProvider<{ list: TrendSeries[] }> = {
  title: '客户上款方式趋势',
  getData: async (from, to, shopInfo) => {
    const list = toTrends(await fetchUploads(from, to, shopInfo), daysOf(from, to));
    return list.length > 0 ? { list } : undefined;
  },
  getChart: ({ list }) => (
    <TrendLineChart title="客户上款方式趋势" series={list} colourOf={Theme.getChannelColor} columns={4} />
  ),
  heightOf: heightOfLines,
};
