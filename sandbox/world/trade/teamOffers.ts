import { EGoodsTag } from '@/framework/config/enums/goods';
import type { Fen } from '@/framework/api/records/money';
import type { PostageTemplate, TeamProduct } from '@/framework/api/records/team';
import type { Goods } from '../goods/goods';
import type { Team } from '../teams';
import type { World } from '../World';

/* The couriers and the packaging that a dropship team offers. */

const couriers = ['中通快递', '圆通（通用面单）', '顺丰速运', '抖音电子面单（中通）'];

/** The last digit of a courier's id tells its terms. */
const DISCOUNTED = 8;
const FREE = 9;

const courier = ({ record }: Team, place: number, expressName = '', type = 0): PostageTemplate => ({
  id: record.id * 10 + place,
  expressName,
  type,
  isDefault: place === 0 || place >= DISCOUNTED ? 1 : 0,
});

export const couriersOf = (team: Team): PostageTemplate[] => couriers.map((name, index) => courier(team, index, name));

/** For the postage discount of participating stalls: the first courier costs one yuan less. */
export const discountedCouriersOf = (team: Team): PostageTemplate[] => [
  courier(team, DISCOUNTED, couriers[0], 1),
  ...couriersOf(team).slice(1),
];

/** For goods with free postage, and for pick-up orders. */
export const freeCouriersOf = (team: Team): PostageTemplate[] => [courier(team, FREE, '免邮（团队默认快递）')];

/** A courier's price to a province. */
export const postageOf = (world: World, { id }: Pick<PostageTemplate, 'id'>, province: string | number): Fen => {
  const place = id % 10;
  if (place === FREE) return 0;
  if (place === DISCOUNTED) return postageOf(world, { id: id - DISCOUNTED }, province) - 100;
  return world.dice.between(8, 15, 'postage', id, province) * 100;
};

/** The courier of an order, if its goods can go with it. */
export const findCourier = (
  team: Team,
  id: number,
  goods: readonly Goods[],
  isPickUp: boolean,
): PostageTemplate | undefined => {
  const isFree = isPickUp || goods.every(({ tags }) => tags.includes(EGoodsTag.POSTAGEFREE));
  const offers = [
    ...couriersOf(team),
    ...(goods.some(({ stall }) => stall.hasPostageDiscount) ? discountedCouriersOf(team) : []),
    ...(isFree ? freeCouriersOf(team) : []),
  ];
  return offers.find((offer) => offer.id === Number(id));
};

type Row = [name: string, fee: Fen];

const gifts: Row[] = [
  ['感谢卡', 20],
  ['小发圈', 50],
  ['除毛球贴', 80],
  ['香薰片', 120],
  ['防尘衣袋（加大加厚，可挂大衣羽绒服）', 260],
];
const boxes: Row[] = [
  ['纸盒', 150],
  ['飞机盒', 220],
  ['礼品盒（含丝带）', 580],
];

const products = (rows: readonly Row[], firstId: number): TeamProduct[] =>
  rows.map(([name, fee], index) => ({ id: firstId + index, name, img: `/pictures/marks/${name}/8A6116.png`, fee }));

export const giftsOf = ({ record }: Team): TeamProduct[] => products(gifts, record.id * 100 + 10);
export const boxesOf = ({ record }: Team): TeamProduct[] => products(boxes, record.id * 100 + 50);
