import { liveItemStatus } from '@/framework/config/enums/messages';
import type { World } from '../World';
import type { LiveRoom } from './LiveRoom';

/** Seconds between two steps, and how far back the history of a live room goes. */
const PACE = 4;
const READABLE = 180;

const ANCHOR = '主播';
const viewers = ['小满', '杭州阿May', '老周批发', 'lily的店', '南风', '十三行跑货', '胖虎妈妈'];
const questions = ['有现货吗', '这款怎么批', '可以退换吗', '150斤能穿吗', '今天能发货吗', '起球吗？', '上身看看'];
const answers = [
  '现货，当天拿货当天发',
  '一件起批，价格在链接里',
  '支持退换，吊牌别剪',
  '最大码能穿到150斤',
  '来，给大家上身看一下',
];

/** What happens in a room at one step: the anchor shows goods, says things and sells; people come, ask and buy. */
const play = (world: World, room: LiveRoom, step: number): void => {
  const created = step * PACE;
  const pick = <Item>(list: readonly Item[]): Item => world.dice.pick(list, 'live', room.id, step);
  const say = (nick: string, text: string, kind: 'normal' | 'goods' = 'normal'): void =>
    void room.comments.push({ kind, nick, text, created });
  const act = (status: string): void =>
    void room.actions.push({ id: `${room.id}-${step}`, name: pick(viewers), status });

  const turn = step % 8;
  const goods = room.goods[Math.floor(step / 8) % Math.max(1, room.goods.length)];
  if (turn === 0 && goods) {
    room.shown = { gid: goods.gid, created };
    say(ANCHOR, `接下来看 ${goods.itemNo}，批发价${goods.pricePifa}元`, 'goods');
  }
  if (turn === 2 || turn === 5) say(pick(viewers), pick(questions));
  if (turn === 3 || turn === 6) say(ANCHOR, pick(answers));
  if (turn === 4) act('buy');
  if (turn === 1 || turn === 7) act('enter');
};

/** Simulates what has happened in a room until now. Older comments are skipped, except in recordings. */
export const playOn = (world: World, room: LiveRoom): void => {
  const next = Math.floor(world.clock.now() / PACE) + 1;
  const isOnAir = room.status === liveItemStatus.onLine;
  const isNewRecording = room.status === liveItemStatus.onReplay && room.nextStep === 0;
  const from = isNewRecording ? Math.ceil(room.begun / PACE) : Math.max(room.nextStep, next - READABLE / PACE);
  const to = isNewRecording ? Math.floor(room.ended / PACE) : next;
  if (isOnAir || isNewRecording) for (let step = from; step < to; step += 1) play(world, room, step);
  room.nextStep = next;
};
