import { ApiClient } from '@/framework/api/ApiClient';
import type { ChartProvider } from './ChartProvider';
import { dayLabel, dayLabelsOf, dayNumber } from './daysOf';
import { formatCount } from './formatCount';
import { heightOfBars, ShopVisitorBarChart, type VisitorSeries } from './ShopVisitorBarChart';

/** The visitors of a stall by day: direct ones, and those from adverts. */
export const shopVisitorTrendProvider: ChartProvider<{ list: VisitorSeries[] }> = {
  title: '店铺访客趋势',

  getData: async (from, to, { sid }) => {
    const { data } = await ApiClient.seller.shopFlowStatistics({
      shop_id: sid ?? 0,
      start_date: String(dayNumber(from)),
      end_date: String(dayNumber(to)),
    });
    const found = new Map(data?.items?.map((item) => [dayLabel(item.date), item]));
    const labels = dayLabelsOf(from, to);
    const series = (name: string, field: 'flow' | 'advert_flow'): VisitorSeries => ({
      name,
      details: labels.map((label, index) => ({
        date: index === labels.length - 1 ? '昨天' : label.replace('-', '/'),
        value: Number(found.get(label)?.[field] ?? 0),
      })),
    });
    return { list: [series('自然访客', 'flow'), series('推广访客', 'advert_flow')] };
  },

  getChart: ({ list }) => <ShopVisitorBarChart series={list} />,
  heightOf: heightOfBars,

  toDetail: (data) => {
    const days = data?.list[0]?.details ?? [];
    return {
      headers: [data ? `日期(近${days.length}天)` : '日期', '自然访客', '推广访客'],
      rows: days.map(({ date }, index) => [
        date.replace('/', '-'),
        ...(data?.list ?? []).map(({ details }) => formatCount(details[index]?.value ?? 0)),
      ]),
    };
  },
};
