import { ApiClient } from '@/framework/api/ApiClient';
import type { LoadedGoods } from './LoadedGoods';

/** Whether a stall has a dropship team, and whether it accepts orders. */
export type Dropship = Pick<LoadedGoods, 'is_exist_team' | 'out_of_service' | 'shop_status'>;

type DropshipFacts = { [Fact in keyof Dropship]?: unknown };

/** A missing answer doesn't mean that there is no team. */
export const isDropshipKnown = (goods: DropshipFacts): boolean => goods.is_exist_team !== undefined;

/** The stall's dropship team accepts orders. */
export const isDropshipReady = (goods: DropshipFacts): boolean =>
  Boolean(goods.is_exist_team && goods.shop_status && !goods.out_of_service);

/** An empty record when it can't be loaded. */
export const fetchDropship = async (sid: number): Promise<Dropship> => {
  try {
    const { data } = await ApiClient.seller.hasDaifaV2({ shopIDs: [sid] });
    const [team] = data.items;
    return { is_exist_team: team?.isExists ?? false, out_of_service: team?.isOutOfService, shop_status: team?.status };
  } catch (error) {
    console.log('获取档口代发状态时出错', error);
    return {};
  }
};
