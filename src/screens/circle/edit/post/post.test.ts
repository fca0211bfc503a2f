import { expect, it } from 'vitest';
import { validateVideo, getCompressSize } from '../media/videoRules';
import { composeGoodPostTitle } from './composeGoodPostTitle';
import { validatePost, type ChosenMedia } from './validatePost';
import { findGap } from './findGap';
import { parseChecks } from './parseChecks';
import type { PostForm, PostSubject } from './PostSubject';

const form: PostForm = { title: '大衣', itemNo: '8816', price: '218', attachLink: false };
const video = { video_url: 'gone', video_img_url: '', video_duration: 6, video_size: 1, video_resolution: '' };
const subject: PostSubject = {
  form,
  shopId: 1,
  goodsId: null,
  pictures: [],
  desc: [],
  chosen: [],
  checks: [],
  video,
  isVideoGone: true,
};

it.each<[Partial<PostForm>, Partial<ChosenMedia>, string | undefined]>([
  [{}, {}, undefined],
  [{ price: '12.5 ' }, {}, undefined],
  [{ title: ' ', itemNo: '' }, {}, '缺少标题'],
  [{ itemNo: ' ' }, {}, '缺少货号'],
  [{ price: '   ' }, {}, '缺少价格'],
  [{ price: '12,5' }, {}, '价格格式错误'],
  [{ price: '1e3' }, {}, '价格格式错误'],
  [{ price: '-5' }, {}, '价格格式错误'],
  [{}, { pictures: [] }, '至少选择一项图片或者视频发布'],
  [{}, { pictures: [], video: 'mine' }, undefined],
  [{ title: '' }, { pictures: [], video: 'gone' }, '视频源不存在，不可发布'],
])('of %j with %j it says %s', (change, chosen, fault) => {
  expect(validatePost({ ...form, ...change }, { pictures: ['a'], ...chosen }, subject)).toBe(fault);
});

it.each([
  [['S', 'M'], ['红', '黑'], 'T；红 黑；S M'],
  ['S,M', '红', 'T；红；S M'],
  [null, undefined, 'T'],
])('makes a title of the sizes %j and colours %j', (sizes, colours, title) => {
  expect(composeGoodPostTitle('T', sizes, colours)).toBe(title);
});

it('tells of a refused post only what is still to be mended, and gives a new picture the place of the refused one', () => {
  const chosen = ['a', 'b', 'c', 'd'];
  const checks = [
    { img: 'b', reason: '模糊' },
    { img: 'd', reason: '有水印' },
    { img: '', reason: '标题夸大' },
  ];
  expect(parseChecks(checks, chosen)).toBe('审核不通过的原因：第2张模糊；第4张有水印；标题夸大');
  expect(parseChecks(checks, ['a', 'c', 'd'])).toBe('审核不通过的原因：第3张有水印；标题夸大');
  expect(parseChecks(checks.slice(0, 1), ['a'])).toBe('');

  const gapIn = (now: string[]) => findGap({ chosen, checks }, now);
  expect(gapIn(['a', 'c', 'd'])).toBe(1);
  expect([gapIn(['a', 'c']), gapIn(['a', 'new', 'c'])]).toEqual([1, 3]);
  expect([gapIn(chosen), gapIn(['b', 'c', 'd']), gapIn(['a', 'new', 'c', 'd'])]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

it.each([
  [100_000_000, 60.9, undefined],
  [100_000_001, 10, '源视频最大不能超过100MB，请压缩后上传'],
  [1, 61, '源视频时长需小于等于60秒（建议尺寸比例为1:1）'],
])('of a video of %d bytes and %d s it says %s', (size, duration, fault) => {
  expect(validateVideo({ size, duration })).toBe(fault);
});

it.each([
  [1920, 1080, 1280, 720],
  [1080, 1920, 720, 1280],
  [1000, 1000, 720, 720],
])('makes %d × %d as small as %d × %d', (width, height, ...size) => {
  expect(Object.values(getCompressSize({ width, height })).map(Math.round)).toEqual(size);
});
