import type { ValueOf } from './ValueOf';

/** Site ids (`zdid`). */
export const ESite = {
  GZ: 42,
  CS: 48,
  XT: 52,
  HZ: 43,
  BAIGOU: 55,
  ZZ: 46,
  HLD: 56,
  HUADU: 44,
  JY: 54,
  CD: 28,
  ST: 41,
  QZ: 595,
  QH: 596,
  TM: 597,
  YW: 598,
} as const;
export type ESite = ValueOf<typeof ESite>;

/** City name by site id. */
export const ESiteMap: ReadonlyMap<number, string> = new Map([
  [42, '广州'],
  [48, '潮汕'],
  [52, '新塘'],
  [43, '杭州'],
  [55, '白沟'],
  [46, '株洲'],
  [56, '葫芦岛'],
  [44, '花都'],
  [54, '揭阳'],
  [28, '成都'],
  [41, '汕头'],
  [595, '泉州'],
  [596, '清河'],
  [597, '天门'],
  [598, '义乌'],
]);
