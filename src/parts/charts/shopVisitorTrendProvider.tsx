import { ApiClient } from '../../framework/api/ApiClient';
import * as DateUtils from '../../utils/date/DateUtils';
import type { ChartProvider } from './ChartProvider';
import { dayLabel, dayNumber, daysOf } from './daysOf';
import { formatCount } from './formatCount';
import { heightOfBars, ShopVisitorBarChart, type VisitorSeries } from './ShopVisitorBarChart';

/** Who looked at a stall, day by day: by themselves, or through an advert. */
export const shopVisitorTrendProvider: ChartProvider<{ list: VisitorSeries[] }> = {
  title: '店铺访客趋势',

  getData: async (from, to, { sid }) => {
    const { data } = await ApiClient.seller.shopFlowStatistics({
      shop_id: String(sid),
      start_date: String(dayNumber(from)),
      end_date: String(dayNumber(to)),
    });
    const found = new Map(data?.items?.map((item) => [dayLabel(item.date), item]));
    const days = daysOf(from, to);
    const series = (name: string, field: 'flow' | 'advert_flow'): VisitorSeries => ({
      name,
      details: days.map((day, index) => ({
        date: index === days.length - 1 ? '昨天' : DateUtils.format(day, 'MM/dd'),
        value: Number(found.get(dayLabel(day))?.[field] ?? 0),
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
