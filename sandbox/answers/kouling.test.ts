/*
 * Tests how pasted Taobao texts are resolved to goods: a full link by its id, a share code by a
 * stable choice, and other text not at all.
 */
import { expect, it } from 'vitest';
import { ApiClient } from '@/framework/api/ApiClient';
import { startSandbox as openSandbox } from '../../tests/sandbox/startSandbox';
import { findGoods } from '../world/goods/goods';

const sandbox = openSandbox();

const resolve = async (kouling: string) => (await ApiClient.kouling.taokouling({ kouling })).data;

it('knows the goods behind a copied link', async () => {
  const { title } = findGoods(sandbox.world, 4200101) ?? {};
  // The id in the link is the goods id plus 600000000000, so 600004200101 leads to 4200101.
  const found = await resolve(
    '我在淘宝看到这个，快来看看吧 https://item.taobao.com/item.htm?spm=a1&id=600004200101 点击查看',
  );
  expect(found).toMatchObject({ success: true, title, pic_url: expect.stringContaining('/pictures/goods/') });
});

// The first two texts are recognised by their short links, with the codes 5xYzAbC and UQ, the
// third by the code between the currency signs.
it.each([
  '【淘宝】7天无理由退货 https://m.tb.cn/h.5xYzAbC?tk=Kp2d CZ3457 「韩版连衣裙」 点击链接直接打开',
  '37￥CZ0001 kXy8WmPqL2a￥ https://m.tb.cn/h.UQ 连衣裙女2026新款',
  '复制这段内容后打开手机淘宝 €kXy8WmPqL2a€ 就能看到宝贝的详细介绍了，快来看看吧',
])('finds the same goods at each time behind %s', async (text) => {
  const found = await resolve(text);
  expect(found.success).toBe(true);
  // Resolving twice shows that the choice depends on the code and doesn't change between calls.
  expect(await resolve(text)).toEqual(found);
});

it('names nothing for other long texts', async () => {
  expect(
    await resolve('收货地址：广东省广州市越秀区流花路，张先生，电话请看订单，周末不在家请放门卫处，谢谢！'),
  ).toEqual({
    success: false,
  });
});
