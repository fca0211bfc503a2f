import { createAccount, type Account } from '../accounts';
import type { Stall } from '../stalls/stalls';
import { area } from '../World';

const names = '小鹿 阿珍 大表姐 栗子 南南 桃气 木木 四月 可乐 七七 糯米 晚风 米粒 胖丁 阿花 知夏';
const endings = ['女装店', '服饰店', '小店'];

const FIRST_ID = 900001;

/** People who have bought from the stalls that somebody runs here. Nobody signs in as one of them. */
export const customers = area((): Account[] =>
  names.split(' ').flatMap((name, row) =>
    endings.map((ending, column) => {
      const place = row * endings.length + column;
      return createAccount(FIRST_ID + place, { tel: String(13800010001 + place), nick: `${name}${ending}` });
    }),
  ),
);

/** Visitors on a usual day. */
export const visitorsOf = ({ sold }: Stall): number => 40 + Math.round(sold / 80);
