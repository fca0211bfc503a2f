import { expect, it, vi } from 'vitest';
import { Toast } from '@/components/overlay/Toast';
import * as Common from './Common';
import { toastFailure } from './toastFailure';
import { words } from './words';

it('makes identifiers of the UUID v4 form', () => {
  const ids = Array.from({ length: 50 }, Common.getUUID);
  expect(new Set(ids).size).toBe(50);
  ids.forEach((id) => expect(id).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/));
});

it('leaves out of a text what an answer lacks', () => {
  expect(words`包裹${null} ${undefined}x${0}`).toBe('包裹 x0');
});

it.each([
  ['<p>a&nbsp;b<br>c</p>', false, 'a b\nc'],
  ['<p>a&nbsp;b<br>c</p>', true, 'a bc'],
  ['&lt;b&gt;5 &lt; 6 &amp; 7&#33;&#160;&copy;', false, '5 < 6 & 7! &copy;'],
  ['&constructor;&#99999999;', false, '&constructor;&#99999999;'],
  [{ html: '<p>' }, false, ''],
  [undefined, false, ''],
])('turns the HTML %j into text', (html, dropBreaks, text) => {
  expect(Common.filterHtmlText(html, dropBreaks)).toBe(text);
});

it('takes joined texts apart', () => {
  expect(Common.stringToArray('1,,2,x', 'number')).toEqual([1, 2, 'x']);
  expect(Common.stringToArray('a;b', undefined, ';')).toEqual(['a', 'b']);
  expect(Common.stringToArray(16)).toEqual(['16']);
  expect(Common.stringToArray(null)).toEqual([]);
});

it.each([
  ['{"a":1}', { a: 1 }],
  ['null', {}],
  ['{"a"', {}],
  [undefined, {}],
])('reads the JSON %j', (text, value) => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  expect(Common.formatStrToJson(text)).toEqual(value);
  log.mockRestore();
});

it('shuffles in place and reaches every order alike', () => {
  const counts = new Map<string, number>();
  for (let round = 0; round < 6000; round += 1) {
    const list = ['a', 'b', 'c'];
    expect(Common.getShuffleList(list)).toBe(list);
    counts.set(list.join(''), (counts.get(list.join('')) ?? 0) + 1);
  }
  expect(counts.size).toBe(6);
  counts.forEach((count) => expect(Math.abs(count - 1000)).toBeLessThan(200));
  expect(Common.getShuffleList(undefined as never)).toEqual([]);
});

it.each([
  ['GZHZ123', '123'],
  ['HZGZ123', 'GZ123'],
  ['gz20261220', '20261220'],
  ['20261220GZ', '20261220GZ'],
])('%s without its site is %s', (code, rest) => {
  expect(Common.clearOrderCodeSiteShortName(code)).toBe(rest);
});

it.each([
  [{ msg: '库存不足', message: 'x' }, '库存不足'],
  [new Error('Unable to resolve host "a.b"'), '网络连接异常，刷新试试'],
  [new Error('ENOENT: no such file or directory'), '获取进货车数据失败 5'],
  [new Error('ENOSPC: no space left on device'), '手机存储空间不足，请清理后再试'],
  [new Error('未识别的店铺'), '未识别的店铺'],
  [{ code: 5 }, '获取进货车数据失败 5'],
  [undefined, '获取进货车数据失败 5'],
])('finds words for the failure %o', (failure, tips) => {
  expect(Common.friendlyTipsForError(failure, '获取进货车数据失败 5')).toBe(tips);
});

it.each([
  [{ msg: '库存不足', code: 90000 }, '库存不足'],
  [{ code: 502 }, '分享失败 502'],
  [Object.assign(new Error('Could not load the image'), { code: 'ERR_IMAGE_LOADING_FAILED' }), '分享失败'],
  [Object.assign(new Error('未能完成操作。（PHPhotosErrorDomain错误3311。）'), { code: 'ERR_UNEXPECTED' }), '分享失败'],
])('says of %j nothing that only developers read', (failure, words) => {
  const fail = vi.spyOn(Toast, 'fail').mockReturnValue();
  toastFailure(failure, '分享失败');
  expect(fail).toHaveBeenCalledWith(words);
});

it('tells asynchronous functions from others', () => {
  expect(Common.isAsyncFunc(async () => undefined)).toBe(true);
  expect(Common.isAsyncFunc(() => Promise.resolve())).toBe(false);
});
