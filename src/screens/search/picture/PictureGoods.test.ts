import { beforeEach, expect, it } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { findGoods } from '@/sandbox/world/goods/goods';
import { photoOf, ROOM } from '@/tests/sandbox/photoOf';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import type { FilterItem } from '@/filters/FilterPanel';
import { goodsFilters, GoodsKeys } from '@/filters/slideout/goodsFilters';
import { select } from '@/filters/state/filterMap';
import type { ImageSearchQuery } from '@/framework/api/records/imageSearch';
import { sandboxUrl as address } from '@/framework/config/buildConfig';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import type { Box } from '@/utils/image/cropGeometry';
import { PictureGoods } from './PictureGoods';
import { toBox, toQuery } from './pictureQuery';

const sandbox = startSandbox();
const filters = {};
beforeEach(() => {
  signInAs(sandbox, 'buyer-full');
  Store.update(STATEKEYS.APP_FECONFIG, { imgSearchVersion: 1 });
});

const photo = `data:image/jpeg;base64,${Buffer.from(photoOf(['dress-floral', '灰色'], ['jeans-wide', '蓝色'])).toString('base64')}`;
const jeans: Box = [ROOM, 0, 2 * ROOM, ROOM];

const open = (uri = photo) => new PictureGoods(42, uri);
const kindsOf = (garments: (string | undefined)[]) => new Set(garments.map((garment) => garment?.split('-')[0]));
const garmentsOf = ({ view }: PictureGoods) => view.rows.map(({ gid }) => findGoods(sandbox.world, gid)?.garment);
const sent = (): ImageSearchQuery[] =>
  sandbox.requests
    .filter(({ url }) => /v\.app\.search|listbypic/.test(url.href))
    .map(({ body }) => JSON.parse(new TextDecoder().decode(body)) as ImageSearchQuery);

it('finds what a part of the picture shows, and all of it again', async () => {
  const goods = open();
  await goods.refresh();
  const all = garmentsOf(goods);
  expect([kindsOf(all), goods.regions?.length]).toEqual([new Set(['dress']), 2]);
  await goods.choose({ box: jeans, filters });
  expect(kindsOf(garmentsOf(goods))).toEqual(new Set(['jeans']));
  await goods.choose({ filters });
  expect(garmentsOf(goods)).toEqual(all);
});

it('shows what was chosen last, whichever answer comes first', async () => {
  const goods = open();
  await goods.refresh();
  addFault(sandbox.world, { on: 'v.app.search', delay: 0.2, times: 1 });
  await Promise.all([goods.choose({ filters }), goods.choose({ box: jeans, filters })]);
  expect(garmentsOf(goods)[0]).toBe('jeans-wide');
});

it('sends a picture of the platform by its address, any other whole and with its true type', async () => {
  const own = `${address}/pictures/goods/coat-trench/卡其/1.jpg`;
  await open(own).refresh();
  await open().refresh();
  Store.update(STATEKEYS.APP_FECONFIG, {});
  await open().refresh();
  const [byAddress, newer, older] = sent();
  expect(byAddress?.picUrl).toBe(own);
  expect(newer?.picUrl).toMatch(/^data:image\/png;base64,iVBOR/);
  expect(older?.pic).toMatch(/^iVBOR/);
});

it.each([
  ['10,110,20,220', [10, 20, 110, 220]],
  ['10,110,20', undefined],
  ['', undefined],
])('reads the region %j', (region, box) => {
  expect(toBox(region)).toEqual(box);
});

const women: FilterItem = {
  name: '女装',
  values: [{ type: 'cate_id', value: 131 }],
  also: [{ type: 'sourse_cid', value: '16' }],
};

it('asks for what was chosen, in the words of the service', () => {
  const asked = toQuery({
    box: [10, 20, 110, 220],
    filters: {
      ...goodsFilters({ sort: 'accurate', color: ['黑色', '白色'], service: ['3'] }),
      ...select({}, { key: GoodsKeys.category }, [women]),
    },
  });
  expect(asked).toMatchObject({ region: '10,110,20,220', type: 'accurate', sort: 'score_desc' });
  expect(asked).toMatchObject({ colors: ['黑色', '白色'], shopServiceNums: [3], cateIds: [16] });
});
