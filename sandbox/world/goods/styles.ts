/*
 * Gives each category a fixed number of styles and builds their Chinese titles from word lists.
 * `styleOf` draws a style when it is first asked for and keeps it for the world, so that all
 * stalls asking for the same category and number get the same object. `namesOf` combines the same
 * feature words with the category name, which lets search suggestions be found again inside the
 * titles.
 */
import { DESIGNS } from '../../pictures/weaves';
import type { GoodsCategory } from './categories';
import { area, type World } from '../World';

/** A design that several stalls sell: it has the same look and title everywhere. */
export interface Style {
  title: string;
  garment: string;
  /** Index of one of the garment's designs. */
  design: number;
  /** Position between the category's lowest and highest price, from 0 to 1. */
  worth: number;
}

/**
 * Styles are numbered from 1 to this count, and the keys in `styleOf` leave room for exactly these
 * numbers.
 */
export const STYLES_PER_CATEGORY = 18;

const seasons = ['春季新款', '早春', '春秋', '夏季新款', '秋冬', '四季款', '新款', '现货'];

/**
 * Keyed by the name of the top category. A name without an entry leaves the mood out of the title.
 */
const moods: Record<string, string> = {
  女装: '韩版 法式 小众设计感 复古 气质通勤 慵懒风 显瘦 高级感 甜美 港味 百搭 宽松',
  大码女装: '显瘦 遮肉 宽松 高级感 洋气 减龄',
  中老年女装: '洋气 宽松 时尚 减龄 高贵',
  男装: '日系 美式复古 潮牌 商务 宽松 港风 百搭 重磅',
  童装: '洋气 可爱 韩版 卡通 宽松 亲肤',
  '内衣/家居服': '甜美 可外穿 亲肤 透气 简约 奶系',
  运动服饰: '速干 宽松 潮流 透气 休闲',
  女鞋: '软底 百搭 复古 小个子 厚底 软皮',
  男鞋: '透气 耐磨 百搭 软底 英伦 潮流',
  箱包: '大容量 百搭 小众设计 高级感 轻便 通勤',
  居家布艺: '北欧风 ins风 奶油风 复古 简约 轻奢',
};

/**
 * Keyed by garment. A garment without an entry gets no feature in its title and adds no names to
 * `namesOf`.
 */
const features: Record<string, string> = {
  'tee-basic': '纯棉圆领短袖 正肩短袖 莫代尔短袖',
  'tee-print': '印花短袖 字母印花 卡通印花',
  'tee-stripe': '条纹长袖 海军风条纹',
  polo: '翻领短袖 撞色翻领',
  'shirt-oxford': '牛津纺长袖 纯色长袖',
  'shirt-plaid': '格子长袖 磨毛格纹',
  'blouse-bow': '蝴蝶结系带 荷叶边泡泡袖',
  cami: '细肩带 冰丝 带胸垫',
  hoodie: '连帽加绒 连帽薄款',
  sweatshirt: '圆领套头 落肩袖',
  'knit-cable': '麻花针织 圆领套头',
  'knit-vest': 'V领无袖 学院风',
  cardigan: 'V领单排扣 软糯',
  turtleneck: '高领修身 半高领',
  'jacket-denim': '水洗翻领 短款',
  'tweed-jacket': '粗花呢圆领 短款',
  blazer: '双排扣 垫肩',
  'coat-wool': '双面羊绒 中长款',
  'coat-wrap': '系带睡袍领 双面羊绒长款',
  'coat-duffle': '牛角扣连帽 学院风中长款',
  'coat-round': '娃娃领双排扣 A字中长款',
  'coat-trench': '系带中长款 双排扣',
  puffer: '白鸭绒 面包服 轻薄短款',
  'dress-floral': '碎花收腰 V领碎花',
  'dress-shirt': '翻领系带 衬衫领',
  'dress-slip': '缎面吊带 细肩带',
  'dress-tank': '无袖针织 背心式',
  'dress-tea': '茶歇方领 泡泡袖',
  'skirt-pleated': '高腰百褶 垂感',
  'skirt-denim': '高腰A字 包臀',
  'jeans-wide': '高腰阔腿 垂感拖地',
  'jeans-slim': '高弹小脚 紧身',
  'trousers-suit': '高腰垂感 直筒',
  joggers: '束脚 抽绳宽松',
  shorts: '高腰阔腿 五分',
  'kids-tee': '纯棉短袖 卡通短袖',
  'kids-dress': '网纱公主 纯棉娃娃领',
  'kids-overall': '灯芯绒 牛仔',
  'bag-tote': '大容量 软皮',
  'bag-shoulder': '菱格 复古软皮',
  backpack: '防水牛津布 多隔层',
  sneakers: '厚底增高 网面透气',
  loafers: '软皮平底 方头',
  boots: '粗跟加绒 厚底',
  throw: '仿羊绒流苏 加厚',
  cushion: '绒面可拆洗 提花',
  vase: '陶瓷手工 磨砂',
};

/** All words that titles are made of beside the goods' own names. */
export const styleWords: readonly string[] = [
  ...seasons,
  ...Object.values({ ...moods, ...features }).flatMap((words) => words.split(' ')),
];

/**
 * A space separates two entries, so no entry may contain one.
 */
const wordsOf = (lists: Record<string, string>): Map<string, string[]> =>
  new Map(Object.entries(lists).map(([key, words]) => [key, words.split(' ')]));

const moodsOf = wordsOf(moods);
const featuresOf = wordsOf(features);

/** Search words for the goods of a category, from the simplest on: "连衣裙", "碎花收腰连衣裙". */
export const namesOf = ({ name, garments }: GoodsCategory): string[] => [
  name,
  ...garments.flatMap((garment) => (featuresOf.get(garment) ?? []).map((feature) => feature + name)),
];

const drawStyle = (world: World, category: GoodsCategory, number: number): Style => {
  const throws = world.dice.row('style', category.cid, number);
  const garment = throws.pick(category.garments);
  const { name, audience } = category.top;
  // The feature must stay last, directly before the category name, because `namesOf` joins the two
  // in the same way. Throws of 新款, 显瘦 and 碎花收腰 for 连衣裙 make 新款显瘦碎花收腰连衣裙, followed by the audience.
  const words = [seasons, moodsOf.get(name), featuresOf.get(garment)].map((list) => (list ? throws.pick(list) : ''));
  return {
    title: `${words.join('')}${category.name}${audience}`,
    garment,
    worth: throws.chance(),
    design: throws.between(0, DESIGNS - 1),
  };
};

const drawn = area(() => new Map<number, Style>());

export const styleOf = (world: World, category: GoodsCategory, number: number): Style => {
  // One number for both parts: id 3 covers 57 to 75, since its highest style gives 3 * 19 + 18,
  // and id 4 begins at 76. No two categories with different whole ids can meet.
  const key = category.id * (STYLES_PER_CATEGORY + 1) + number;
  const style = drawn(world).get(key) ?? drawStyle(world, category, number);
  drawn(world).set(key, style);
  return style;
};
