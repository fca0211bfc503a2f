/*
 * Derives the cloth details of goods from their garment and gid, so they stay the same on every
 * call without being stored. The garment chooses two materials, and remainders of the gid choose
 * their shares, the weight and the thickness.
 */
import type { GoodsMaterial } from '@/framework/api/records/goods';
import type { Goods } from './goods';

/** The materials that can be filtered by; their index is their number. */
export const materials: readonly { id: number; name: string }[] = [
  '棉',
  '聚酯纤维',
  '氨纶',
  '粘纤',
  '羊毛',
  '腈纶',
  '亚麻',
  '桑蚕丝',
  '锦纶',
  '牛皮',
].map((name, index) => ({ id: index + 1, name }));

/**
 * The first material gets the larger share. Keys are garments up to their first hyphen; others
 * fall back to the pair in materialsOf.
 */
const recipes: Record<string, [first: string, second: string]> = {
  knit: ['腈纶', '羊毛'],
  cardigan: ['腈纶', '羊毛'],
  turtleneck: ['粘纤', '锦纶'],
  tee: ['棉', '氨纶'],
  jeans: ['棉', '聚酯纤维'],
  jacket: ['棉', '聚酯纤维'],
  coat: ['羊毛', '聚酯纤维'],
  dress: ['聚酯纤维', '粘纤'],
  loafers: ['牛皮', '聚酯纤维'],
  boots: ['牛皮', '聚酯纤维'],
  throw: ['羊毛', '腈纶'],
};

/** Weights that cloth is sold in, grams per square metre. */
const clothWeights = [180, 200, 220, 230, 240, 250, 260, 300, 320, 330, 400, 420];

/**
 * For gid 4200101 the remainder by 12 is 5, which gives 250.
 */
export const weightOf = ({ gid }: Goods): number => clothWeights[gid % clothWeights.length] ?? 200;

export const materialsOf = ({ gid, garment }: Goods): GoodsMaterial[] => {
  const [first, second] = recipes[garment.split('-')[0] ?? ''] ?? ['棉', '聚酯纤维'];
  // From 60 to 95 in steps of 5: gid 4200101 leaves 5, so the shares are 85 and 15.
  const percentage = 60 + (gid % 8) * 5;
  return [
    { name: first, percentage },
    { name: second, percentage: 100 - percentage },
  ];
};

/** What the goods page lists under "parameters". */
export const propertiesOf = (goods: Goods): [name: string, value: string][] => [
  ['货号', goods.itemNo.replaceAll(/[:;]/g, '')],
  ['品类', goods.category.name],
  ...goods.colours.map((colour): [string, string] => ['颜色', colour]),
  ...goods.sizes.map((size): [string, string] => ['尺码', size]),
  ['适用对象', goods.category.top.audience],
  ['厚薄', ['薄款', '常规', '加厚'][goods.gid % 3] ?? '常规'],
];
