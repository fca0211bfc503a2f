import type { Fen } from '../../../src/framework/api/records/money';
import type { PostageTemplate, TeamProduct } from '../../../src/framework/api/records/team';
import type { Team } from '../teams';
import type { World } from '../World';

/* What a dropship team sends with, and what it packs in. */

const couriers = ['中通快递', '圆通速递', '顺丰速运', '抖音电子面单（中通）'];

export const couriersOf = ({ record }: Team): PostageTemplate[] =>
  couriers.map((expressName, place) => ({
    id: record.id * 10 + place,
    expressName,
    type: 0,
    isDefault: place === 0 ? 1 : 0,
  }));

/** What a courier takes to a province. */
export const postageOf = (world: World, { id }: Pick<PostageTemplate, 'id'>, province: string | number): Fen =>
  world.dice.between(8, 15, 'postage', id, province) * 100;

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
  rows.map(([name, fee], place) => ({ id: firstId + place, name, img: '', fee }));

export const giftsOf = ({ record }: Team): TeamProduct[] => products(gifts, record.id * 100 + 10);
export const boxesOf = ({ record }: Team): TeamProduct[] => products(boxes, record.id * 100 + 50);
