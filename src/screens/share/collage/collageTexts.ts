import type { SharedGoods } from '@/framework/api/records/sharedGoods';
import { ESite } from '@/framework/config/enums/sites';

import type { ChinaTime } from '@/framework/date/ChinaTime';

const JULY = 6;

/** The season that the wholesale trade sells now: autumn and winter from July on. */
export const seasonOf = (date: ChinaTime): string =>
  `${date.year} ${date.month >= JULY ? 'AUTUMN / WINTER' : 'SPRING / SUMMER'}`;

/** On this site stalls without a number are called so. */
const NO_NUMBER = 'N档';

/** "锦棠大衣工厂店 | 十三行 3楼 318" */
export const stallLocation = ({ shopInfo, ...goods }: SharedGoods): string => {
  const number = shopInfo?.dangkou_no ?? goods.shop_dangkou_no;
  const isNumbered = !(goods.zdid === ESite.CS && number === NO_NUMBER);
  const location = [
    shopInfo?.market_name ?? goods.shop_market_name,
    shopInfo?.floor_name ?? goods.shop_floor_name,
    isNumbered && number,
  ];
  return [shopInfo?.shop_name ?? goods.shop_name, location.filter(Boolean).join(' ')].filter(Boolean).join(' | ');
};
