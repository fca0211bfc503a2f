import { createAccount, type Account } from '../accounts';
import { beginOf, dayNumber } from '../Clock';
import type { Stall } from '../stalls/stalls';
import { area } from '../World';

const names = '小鹿 阿珍 大表姐 栗子 南南 桃气 木木 四月 可乐 七七 糯米 晚风 米粒 胖丁 阿花 知夏';
const endings = ['女装店', '服饰店', '小店'];

const FIRST_ID = 900001;

/** Customers of the stalls whose owners can sign in. Nobody signs in as one of them. */
export const customers = area((): Account[] =>
  names.split(' ').flatMap((name, row) =>
    endings.map((ending, column) => {
      const place = row * endings.length + column;
      return createAccount(FIRST_ID + place, { tel: String(13800010001 + place), nick: `${name}${ending}` });
    }),
  ),
);

/** When shops have their great sales, as month and day. */
const sales = [618, 1111, 1212];

/** The factor for the number of visitors: 2.2 on sale days, falling to 1 over the days around them. */
const rushOn = (day: number): number => {
  const date = dayNumber(beginOf(day)) % 10000;
  const distance = Math.min(...sales.map((sale) => Math.abs(sale - date)));
  return 1 + Math.max(0, 1.2 - distance * 0.3);
};

/** About how many people come to a stall on a day. */
export const visitorsOn = ({ sold }: Stall, day: number): number => {
  const isWeekend = day % 7 === 2 || day % 7 === 3;
  return (40 + sold / 80) * (isWeekend ? 1.2 : 1) * rushOn(day);
};
