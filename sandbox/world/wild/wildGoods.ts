import { EGoodsTag } from '@/framework/config/enums/goods';
import type { Goods } from '../goods/goods';
import { YOUNG_SITE } from '../sites';

/** Stalls put information into the colour that has no field of its own. */
const wildColours = [
  '浅卡其色（加绒加厚款）奶茶杏',
  '黑色【现货当天发】高品质不起球',
  '雾霾蓝（长款过膝）送同色腰带',
  '白色',
];

const weights: Record<string, string> = {
  S: '80-95',
  M: '95-105',
  L: '105-115',
  XL: '115-130',
  '2XL': '130-145',
  '3XL': '145-160',
  '4XL': '160-180',
  '5XL': '180-200',
};

const wildSize = (size: string): string =>
  `${size}（${weights[size] ? `建议${weights[size]}斤` : '偏小建议拍大一码'}）`;

const PRAISE =
  '直播间爆款2026早春新款韩版宽松显瘦百搭减龄洋气高级感小众设计感法式复古气质通勤小个子加绒加厚可外穿港味慵懒风';
const TITLE_LENGTH = 60;

/** Every badge, tag and discount at once, the longest texts and a price of four or five digits. */
export const wildGoods = (goods: Omit<Goods, 'searchText'>): Omit<Goods, 'searchText'> => {
  const title = `${goods.title}${PRAISE}`.slice(0, TITLE_LENGTH);
  const isPreSale = goods.gid % 4 === 0;
  const { DELIVERIN36H, PRESELL, POSTAGEFREE } = EGoodsTag;
  return {
    ...goods,
    title,
    colours: wildColours,
    sizes: goods.sizes.map(wildSize),
    pricePifa: goods.pricePifa + (goods.gid % 2 === 0 ? 12000 : 1200),
    price: goods.price + 25000,
    // Pre-sale goods can't be ordered, so only some are.
    tags: [...new Set([...goods.tags, DELIVERIN36H, POSTAGEFREE, '101', ...(isPreSale ? [PRESELL] : [])])],
    hotLevel: 8,
    isAvailable: goods.stall.zdid !== YOUNG_SITE,
    isRealShot: true,
    hasVideo: true,
  };
};
