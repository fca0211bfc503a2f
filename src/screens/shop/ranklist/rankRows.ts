import type { ShopRankEntry, ShopRankTask } from '../../../framework/api/records/shopRank';
import { ESite } from '../../../framework/config/enums/sites';
import { parseDate } from '../../../framework/date/parseDate';
import type { ShopItem } from '../../../parts/shop/list/ShopItem';
import { formatStrToJson } from '../../../utils/common/formatStrToJson';
import { format } from '../../../utils/date/format';

export const formatShopRankItem = (entry: ShopRankEntry): ShopItem => {
  const { dangKouNo, siteID, serviceNumber, ...stall } = entry.shopInfo;
  return {
    ...stall,
    shopID: entry.shopID,
    ranking: entry.sort,
    image: entry.items[0]?.item_pic_url,
    totalScore: Math.round(entry.totalScore),
    goodsNum: entry.uploadCount,
    dangkouNo: dangKouNo,
    zdid: siteID,
    serviceNum: serviceNumber,
  };
};

interface Condition {
  limit?: number;
  dateRange?: number;
}

const conditionOf = ({ condition }: Pick<ShopRankTask, 'condition'>): Condition => formatStrToJson(condition);

const PLACES = 2000;
const fewerPlaces: Partial<Record<string, number>> = { [ESite.XT]: 300, [ESite.BAIGOU]: 50 };

/** So many places a board of a site has where it names no number. */
export const getRankLimitCount = (zdid?: number | string): number => fewerPlaces[String(zdid)] ?? PLACES;

export const placesOf = (task: Pick<ShopRankTask, 'condition'>, zdid?: number | string): number =>
  conditionOf(task).limit || getRankLimitCount(zdid);

const dayOf = (date: string): string => (date && !Number.isNaN(parseDate(date).getTime()) ? format(date, 'MM/dd') : '');

/** How the places come about. */
export const introOf = (task?: ShopRankTask): string => {
  const [start, end] = [dayOf(task?.startTime ?? ''), dayOf(task?.endTime ?? '')];
  const days = (task && conditionOf(task).dateRange) || 60;
  const period = start && end ? `于 ${start} - ${end} ` : ` 近${days}天 `;
  return `排名由档口${period}的代发销售额、上传量、关注量、收藏量、实拍商品等数据计算得出`;
};
