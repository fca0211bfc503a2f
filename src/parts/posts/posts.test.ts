import { beforeEach, expect, it } from 'vitest';
import type { NewsShop } from '@/framework/api/records/post';
import { Store } from '@/framework/store/Store';
import { highlight } from './highlight';
import { checkBtnActive, checkDisabled } from './posting';
import { VIDEO_WIDTH, videoHeight } from './videoHeight';

beforeEach(() => {
  new Store({ state: {} });
});

const shop = (send_circle: number | undefined, remaining_count: number): NewsShop =>
  ({ sid: 1, send_circle, remaining_count, level_circle_count: 3 }) as NewsShop;

it.each([
  ['none', [], false, []],
  ['two that are switched off', [shop(2, 3), shop(2, 3)], true, [true, true]],
  ['one that has used up its posts', [shop(1, 0)], false, [true]],
  ['one that is switched off', [shop(2, 3)], false, [true]],
  ['one of which the switch is not known', [shop(undefined, 3)], false, [false]],
  ['one that may post', [shop(1, 1)], true, [false]],
])('stalls: %s', (_name, shops, isActive, disabled) => {
  expect([checkBtnActive(shops), shops.map(checkDisabled)]).toEqual([isActive, disabled]);
});

it.each([
  ['红色连衣裙', ['红色', '连衣'], '[红色连衣]裙'],
  ['红色连衣裙', ['色连', '连衣裙'], '红[色连衣裙]'],
  ['哈哈哈哈', ['哈哈'], '[哈哈哈哈]'],
  ['A100 红色', ['', '没有'], 'A100 红色'],
  ['A100 红色', undefined, 'A100 红色'],
  ['', ['红'], ''],
])('%s searched for %j', (text, keywords, shown) => {
  const runs = highlight(text, keywords).map((run) => (run.isMarked ? `[${run.text}]` : run.text));
  expect(runs.join('')).toBe(shown);
});

it.each([
  ['1280x720', 0.5625],
  ['720x1280', 1],
  ['', 0.56],
  [null, 0.56],
])('gives a video of %s its height', (resolution, share) => {
  expect(videoHeight(resolution)).toBeCloseTo(VIDEO_WIDTH * share);
});
