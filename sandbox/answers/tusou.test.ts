/*
 * Tests the search by picture with a photo that shows two garments side by side. Requests go
 * through `ApiClient`, and the ids in the answer are looked up in the sandbox's world, so that the
 * cases can judge garments, colours and prices.
 */
import { beforeEach, expect, it } from 'vitest';
import { photoOf, ROOM } from '../../tests/sandbox/photoOf';
import { signInAs } from '../../tests/sandbox/signInAs';
import { startSandbox } from '../../tests/sandbox/startSandbox';
import { ApiClient } from '@/framework/api/ApiClient';
import type { ImageSearchQuery } from '@/framework/api/records/imageSearch';
import { findGoods, type Goods } from '../world/goods/goods';

const sandbox = startSandbox();
beforeEach(() => void signInAs(sandbox, 'buyer-full'));

const photo = photoOf(['dress-floral', '灰色'], ['jeans-wide', '蓝色']);
const picUrl = `data:image/png;base64,${Buffer.from(photo).toString('base64')}`;
/**
 * Follows the order x1,x2,y1,y2: place 1 covers `ROOM` to twice `ROOM` across, and 0 to `ROOM`
 * down.
 */
const regionOf = (place: number): string => [place * ROOM, (place + 1) * ROOM, 0, ROOM].join(',');

const search = async (query: Partial<ImageSearchQuery>) => {
  const { data } = await ApiClient.tusou.getTusouListByImg({
    page: 1,
    pageSize: 20,
    siteID: 42,
    cacheKey: '',
    ...query,
  });
  const goods = data.items.flatMap(({ gid }) => findGoods(sandbox.world, gid) ?? []);
  // The part of the found goods that meet a condition. With no goods at all it is NaN, which fails
  // the comparisons below instead of passing unnoticed.
  const share = (isMeant: (one: Goods) => boolean) => goods.filter(isMeant).length / goods.length;
  return { ...data, goods, share };
};

it('finds in a part of a photo what is there', async () => {
  const dresses = await search({ picUrl, region: regionOf(0) });
  expect(dresses.goods[0]).toMatchObject({ garment: 'dress-floral', colours: expect.arrayContaining(['灰色']) });
  expect(dresses.share(({ colours }) => colours[0] === '灰色')).toBeGreaterThan(0.9);

  const jeans = await search({ picUrl, region: regionOf(1) });
  expect(jeans.share(({ garment }) => garment.startsWith('jeans'))).toBeGreaterThan(0.9);
});

it('says where the single things are', async () => {
  const { regions } = await search({ picUrl });
  // Turns each region into the place where its middle lies: one from 1.2 to 1.8 times `ROOM` has
  // its middle at 1.5 and gives 1. The result is sorted because the order of regions doesn't
  // matter here.
  const middles = regions.map((region) => {
    const [left = 0, right = 0] = region.split(',').map(Number);
    return Math.floor((left + right) / 2 / ROOM);
  });
  expect(middles.toSorted((one, other) => one - other)).toEqual([0, 1]);
});

it('narrows and orders what it finds, and knows a picture of its own by the address', async () => {
  const own = { picUrl: `http://sandbox/pictures/goods/coat-trench/卡其/171.jpg_220x220.jpg` };
  const { cacheKey, total, goods } = await search(own);
  expect(goods[0]).toMatchObject({ garment: 'coat-trench' });
  const exact = await search({ ...own, cacheKey, type: 'accurate' });
  expect(exact.total).toBeLessThan(total);
  // Taken from the first page only. A limit of one less must drop at least this item, so the total
  // has to fall.
  const dearest = Math.max(...goods.map(({ pricePifa }) => pricePifa));
  // Sends no picture: the cache key alone has to bring back the one analysed before.
  const cheap = await search({ cacheKey, piFaPriceLt: dearest - 1, sort: 'price_asc' });
  const prices = cheap.goods.map(({ pricePifa }) => pricePifa);
  expect(prices).toEqual(prices.toSorted((one, other) => one - other));
  expect([cheap.total < total, Math.max(...prices) < dearest]).toEqual([true, true]);
});

it('says when a file is no picture', async () => {
  await expect(search({ picUrl: 'data:image/png;base64,aGVsbG8=' })).rejects.toMatchObject({ msg: /换一张/ });
});
