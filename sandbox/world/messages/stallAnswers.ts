/*
 * Decides what a stall says by itself: answerOf replies to one message, and welcomesOf gives the
 * greetings. Neither stores anything, so a caller that wants the answer in the chat has to add it.
 */
import type { ChatCustomData } from '@/framework/api/records/chat';
import { findGoods, goodsOfStall } from '../goods/goods';
import { goodsPicture } from '../goods/goodsPictures';
import { findStall } from '../stalls/stalls';
import type { World } from '../World';
import { messagesBetween, type ChatMessage } from './chats';

interface Answer {
  text: string;
  custom: ChatCustomData;
}

const words = (text: string): Answer => ({ text, custom: { type: 'text' } });

/**
 * The first match wins, so the order matters: "退货几天" gets the answer about delivery, because 几天
 * stands above 退.
 */
const topics: readonly [about: RegExp, answer: string][] = [
  [/现货|有货|库存|补货/, '有现货的，四点前付款当天就能发'],
  [/价|多少钱|便宜|优惠/, '批发价就是页面上的价格，10件以上可以再谈'],
  [/发货|多久|几天|快递/, '今天付款今天发，江浙沪一般次日到'],
  [/退|换|质量/, '7天内不影响二次销售可以退换'],
  [/码|尺寸|偏大|偏小/, '正码，按平时穿的拿就可以'],
];

/** The automatic answer of a stall; undefined if the message needs none. */
export const answerOf = (world: World, { from, to, text, custom }: ChatMessage): Answer | undefined => {
  const stall = findStall(world, to.slice(2));
  // The prefix check keeps a message to a user from being answered by a stall with the same
  // number.
  if (!to.startsWith('s:') || !stall || custom.type === 'preview') return undefined;
  // Messages come latest first, so this is the goods mentioned last by either side. Failing that,
  // the stall's first goods serve.
  const lastGoods = messagesBetween(world, from, to).find((message) => message.custom.gid)?.custom.gid;
  const goods = findGoods(world, lastGoods) ?? goodsOfStall(world, stall)[0];
  if (custom.type === 'image') return words('图片收到，我帮您看看有没有同款');
  if (custom.type === 'link') return words(`${goods?.itemNo ?? '这款'}有现货，要几件？`);
  // Comes before the topics, so "有现货图片吗" gets a picture and not the answer about stock.
  if (/图|照片/.test(text) && goods) return { text: goodsPicture(goods, undefined, 1), custom: { type: 'image' } };
  return words(topics.find(([about]) => about.test(text))?.[1] ?? '您好，在的。请问要哪款？');
};

const DAY = 86400;

/** A stall's greetings, the latest first; some stalls have none. */
export const welcomesOf = (world: World, sid: number | string) => {
  const stall = findStall(world, sid);
  // The draw is keyed by the stall, and about three in ten have no greeting.
  if (!stall || world.dice.chance('welcome', stall.sid) < 0.3) return [];
  const now = world.clock.now();
  return [
    {
      id: stall.sid * 10 + 1,
      msg: `欢迎光临${stall.shopName}，需要哪款直接发货号或图片给我。`,
      createdTime: now - DAY,
    },
    { id: stall.sid * 10, msg: '您好，请问有什么可以帮您？', createdTime: now - 90 * DAY },
  ];
};
