/*
 * Writes the chats that the "buyer-full" account starts with, each with another stall of site 42.
 * A script gives the lines, the number of unread answers and the age; `begin` turns its lines into
 * messages with sender, receiver, time and content. The messages have no ids yet, since chats.ts
 * can number them only after merging all chats by time. It also turns `unread` into a read mark.
 */
import type { ChatCustomData } from '@/framework/api/records/chat';
import { accountOfScenario } from '../accounts';
import { goodsOfStall, type Goods } from '../goods/goods';
import { goodsPicture } from '../goods/goodsPictures';
import { allStalls, type Stall } from '../stalls/stalls';
import type { World } from '../World';
import type { ChatMessage } from './chats';
import { goodsCard } from './goodsCard';

type NewMessage = Omit<ChatMessage, 'id'>;

export interface FirstChat {
  owner: string;
  peer: string;
  said: NewMessage[];
  unread: number;
}

/** Who speaks, and what they say; "card" and "picture" show the goods. */
type Line = ['buyer' | 'stall', string];

const talks: readonly { lines: readonly Line[]; unread: number; hoursAgo: number }[] = [
  {
    unread: 2,
    hoursAgo: 1,
    lines: [
      ['buyer', 'card'],
      ['buyer', '这款现在有现货吗？要 3 件'],
      ['stall', '有的，还到了一批新颜色'],
      ['stall', 'picture'],
    ],
  },
  {
    unread: 3,
    hoursAgo: 26,
    lines: [
      ['buyer', '老板，裙子能拿样看看吗'],
      ['stall', '可以的，直接代发下单就行'],
      ['stall', '拿样7天内不脱吊牌可退'],
      ['stall', 'picture'],
    ],
  },
  {
    unread: 0,
    hoursAgo: 50,
    lines: [
      ['buyer', '尺码偏大还是偏小？'],
      ['stall', '正码，按平时穿的拿😊'],
      ['buyer', '好的，谢谢老板👌'],
    ],
  },
  {
    unread: 0,
    hoursAgo: 75,
    lines: [
      ['buyer', 'card'],
      ['stall', '这款明天下午到货'],
    ],
  },
];

const longTalk: readonly Line[] = Array.from({ length: 35 }, (_, index): Line => {
  const ask = ['今天能发吗', '再补两件M码', '吊牌价多少', '有没有细节图', '还有别的颜色吗'];
  const answer = ['可以，四点前付款当天发', '好的，已经留了', '吊牌可以不打价', '晚点给您拍', '这款就三个颜色'];
  return index % 2 === 0 ? ['buyer', ask[(index / 2) % 5] ?? ''] : ['stall', answer[((index - 1) / 2) % 5] ?? ''];
});

const sayLine = (what: string, goods: Goods): { text: string; custom: ChatCustomData } => {
  // A card carries its goods in `custom`, while a picture has its path as the text.
  if (what === 'card') return { text: '/', custom: goodsCard(goods, 'link') };
  if (what === 'picture') return { text: `${goodsPicture(goods, goods.colours.at(-1))}`, custom: { type: 'image' } };
  return { text: what, custom: { type: 'text' } };
};

/**
 * Lines are 95 seconds apart and the last is 95 seconds before `end`, so a talk of four lines
 * begins 380 seconds before it.
 */
const begin = (world: World, owner: string, stall: Stall, lines: readonly Line[], end: number): NewMessage[] => {
  const peer = `s:${stall.sid}`;
  const goods = goodsOfStall(world, stall).find(({ isOnSale }) => isOnSale);
  // A stall with nothing on sale says nothing, not even plain text, and a chat without messages
  // does not show up in chatsOf.
  if (!goods) return [];
  return lines.map(([who, what], index) => ({
    from: who === 'buyer' ? owner : peer,
    to: who === 'buyer' ? peer : owner,
    time: end - (lines.length - index) * 95,
    ...sayLine(what, goods),
  }));
};

/** The initial chats of each scenario. */
export const firstChats = (world: World): FirstChat[] => {
  const buyer = accountOfScenario(world, 'buyer-full');
  if (!buyer) return [];
  const owner = `u:${buyer.id}`;
  const now = world.clock.now();
  const stalls = allStalls(world).filter(({ zdid }) => zdid === 42);
  return [...talks, { lines: longTalk, unread: 0, hoursAgo: 120 }].flatMap(({ lines, unread, hoursAgo }, index) => {
    // The five talks take the stalls at 1, 8, 15, 22 and 29. The peers must differ, because the
    // read marks are stored by owner and peer. A site with fewer stalls gets fewer chats.
    const stall = stalls[index * 7 + 1];
    const said = stall ? begin(world, owner, stall, lines, now - hoursAgo * 3600) : [];
    return stall ? { owner, peer: `s:${stall.sid}`, said, unread } : [];
  });
};
