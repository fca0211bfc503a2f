import { provinceOf } from '../world/sites';
import { postQuota } from '../world/stalls/postQuota';
import { stallsRunBy } from '../world/stalls/stalls';
import { signedIn, type Answers } from './answer';

export const news: Answers<'news'> = {
  getCircleShopList: (world, _params, caller) => ({
    items: stallsRunBy(world, signedIn(caller)).map((stall) => {
      const { daily, isOpen } = postQuota(stall);
      return {
        sid: stall.sid,
        shop_name: stall.shopName,
        province_name: provinceOf(stall.zdid)?.province_name ?? '',
        market_name: stall.market.name,
        floor_name: stall.floor.name,
        remaining_count: daily,
        level_circle_count: daily,
        send_circle: isOpen ? 1 : 2,
      };
    }),
  }),
};
