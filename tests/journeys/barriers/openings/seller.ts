import type { sellerRoutes } from '@/screens/seller/routes';
import type { AreaOpenings } from './AreaOpenings';
import type { OwnGoodsEditor } from './ownGoods';

type Points = `ROUTES_POINTS_${string}`;

export const sellerOpenings = (): AreaOpenings<Exclude<keyof typeof sellerRoutes, Points | OwnGoodsEditor>> => ({
  ROUTES_SHOP_USER_PHONE_CHANGE: { inputValue: '13800000015', inputValue_extra: '' },
  ROUTES_SHOP_USER_PRICE_CHANGE: {},
  ROUTES_USER_CREATE_SHOP_DETAIL: {
    first: {
      area: [
        { areaName: '广州', id: 42 },
        { areaName: '十三行', id: 4201 },
        { areaName: '1楼', id: 420101 },
      ],
      address: '十三行路1号',
      dangkou_no: 'A101',
      shop_name: '新来的档口',
      contact_name: '金丽',
      contact_phone: '13800000015',
    },
  },
});
