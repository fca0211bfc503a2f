import { provinces } from '../world/sites';
import { postQuota } from '../world/stalls/postQuota';
import { allStalls } from '../world/stalls/stalls';
import { signedIn, type Answers } from './answer';

const provinceOf = (zdid: number): string =>
  provinces.find(({ sites }) => sites.some((site) => site.zdid === zdid))?.province_name ?? '';

export const news: Answers<'news'> = {
  getCircleShopList: (world, _params, caller) => {
    const { id } = signedIn(caller);
    return {
      items: allStalls(world)
        .filter(({ ownerId }) => ownerId === id)
        .map((stall) => {
          const { daily, isOpen } = postQuota(stall);
          return {
            sid: stall.sid,
            shop_name: stall.shopName,
            province_name: provinceOf(stall.zdid),
            market_name: stall.market.name,
            floor_name: stall.floor.name,
            remaining_count: daily,
            level_circle_count: daily,
            send_circle: isOpen ? 1 : 2,
          };
        }),
    };
  },
};
