import { siteNotice } from '../world/siteNotices';
import { signedIn, type Answers } from './answer';

const tabs = { all: '全部', unpaid: '待付款', waitDelivery: '待发货', delivering: '待收货', success: '已完成' };

export const orderv2: Answers<'orderv2'> = {
  getOrderNavs: (_world, _params, caller) => {
    signedIn(caller);
    return { items: Object.entries(tabs).map(([name, desc], index) => ({ name, desc, index })) };
  },
  /** Nobody has ordered anything yet. */
  getOrderNavsCount: (_world, _params, caller) => {
    signedIn(caller);
    return { items: Object.keys(tabs).map((name) => ({ name, count: 0 })) };
  },
  getSiteConfig: (world, { siteID }) => siteNotice(world, Number(siteID)),
};
