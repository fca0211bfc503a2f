/*
 * Tests the goods calls through ApiClient against a running sandbox, from details and lists to
 * linked calls and picture addresses. Where a test needs a special state, it changes the sandbox's
 * world directly and then looks at what the API makes of it.
 */
import { expect, it } from 'vitest';
import { ApiClient } from '@/framework/api/ApiClient';
import { startSandbox as openSandbox } from '../../tests/sandbox/startSandbox';
import { findGoods, type Goods } from '../world/goods/goods';
import { setOnSale } from '../world/goods/goodsChanges';

const sandbox = openSandbox();

const goodsOffTheShelf = (): Goods => {
  const goods = findGoods(sandbox.world, 4200101);
  if (!goods) throw new Error('No such goods');
  // Changes the world without an API call, so the tests need no seller to be signed in.
  setOnSale(sandbox.world, goods, false);
  return goods;
};

it('still sends the record of goods off the shelf, with its failure', async () => {
  const { gid, title } = goodsOffTheShelf();
  const detail = ApiClient.item.getItemDetail({ goodsID: String(gid), terminalID: '' });
  // The call fails, yet its error must carry the full record, so that a page can still show the
  // goods as no longer on sale.
  await expect(detail).rejects.toMatchObject({ code: 100200, data: { gid, item_title: title, is_show: 0 } });
});

it('lists goods off the shelf only where they are asked for by id', async () => {
  const { gid } = goodsOffTheShelf();
  const asked = { gids: [gid] };
  // The same id goes through three calls: the search and the plain lookup both leave the goods
  // out, and isSoftDelete alone brings it back.
  expect((await ApiClient.item.getEsItemList(asked)).data.items).toEqual([]);
  expect((await ApiClient.item.getItemList(asked)).data.items).toEqual([]);
  expect((await ApiClient.item.getItemList({ ...asked, isSoftDelete: true })).data.items).toHaveLength(1);
});

it('answers without an id for goods that never were', async () => {
  const { data } = await ApiClient.item.getItemDetail({ goodsID: 99, terminalID: '' });
  // Unknown goods are no failure: the call succeeds, and the absent gid is the sign to look for.
  expect(data.gid).toBeUndefined();
});

it('runs several calls in one, each with what an earlier one found', async () => {
  const advert = { site_id: '42', page_type: 'app', title: 'JFDH', status: '1', page: 1, pageSize: 10 };
  const { data } = await ApiClient.index.aggregateRequest({
    items: [
      { alias: 'advertGoods', action: 'Tavo.advertv2.getMobileAdvert', method: 'POST', body: JSON.stringify(advert) },
      {
        alias: 'goodList',
        action: 'Tavo.goodsv2.list',
        method: 'POST',
        link: 'advertGoods',
        body: '{"gidArr":{{data.items.#.goods_id}},"pageSize":10}',
      },
    ],
  });
  // The second call's body has a placeholder where the ids of the first answer go. Comparing the
  // lists in order shows that all ten ids arrived and that the goods came back in the same
  // sequence.
  const advertised = data.advertGoods?.data?.items.map(({ goods_id }) => goods_id);
  expect(advertised).toHaveLength(10);
  expect(data.goodList?.data?.items.map(({ gid }) => gid)).toEqual(advertised);
});

it('gives addresses that can be loaded, in lists that are one text too', async () => {
  const { data } = await ApiClient.item.getEsItemList({ siteId: 42, feature: ['video'], pageSize: 1 });
  const [row] = data.items;
  // The list of pictures is one text with semicolons between the addresses, so it must be split
  // before each can be loaded.
  const pictures = row?.item_pic_url_list.split(';') ?? [];
  for (const address of [row?.item_pic_url, row?.video_url, ...pictures]) {
    const { status } = await fetch(String(address));
    // The address is compared along with the status so that a failure names the address that
    // didn't load.
    expect([address, status]).toEqual([address, 200]);
  }
});
