import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import ShopFlagshipScreen from './ShopFlagshipScreen';

const sandbox = startSandbox();
mockLayoutSize();

const empty = { items: [], page: 1, pageSize: 20, pageCount: 0, total: 0 };
const queries: object[] = [];
const last = () => queries.at(-1);

beforeEach(() => {
  queries.length = 0;
  sandbox.answer(apiMap.item.getEsItemList, (query) => {
    queries.push(query);
    return empty;
  });
  sandbox.answer(apiMap.seller.postEsShopList, (query) => {
    queries.push(query);
    return empty;
  });
});

const open = () =>
  render(
    <Root>
      <ShopFlagshipScreen />
    </Root>,
  );

const press = async (name: string) => fireEvent.click(await screen.findByText(name));

it('asks for the goods by what was pressed last', async () => {
  open();
  await waitFor(() => expect(last()).toMatchObject({ siteId: '42', sort: 'default', type: 'daily-new' }));
  for (const sort of ['price_asc', 'price_desc', 'price_asc']) {
    await press('价格');
    await waitFor(() => expect(last()).toMatchObject({ sort, type: 'daily-new' }));
  }
  await press('销量');
  await waitFor(() => expect(last()).toMatchObject({ customOrder: [{ asc: false, field: 'daifa_num' }] }));
  expect(last()).not.toHaveProperty('sort');
  expect(last()).not.toHaveProperty('type');

  await press('连衣裙');
  await waitFor(() => expect(last()).toMatchObject({ childIds: ['50010850'] }));
  await press('主营');
  await press('女装');
  await press('雪纺衫');
  await waitFor(() => expect(last()).not.toMatchObject({ childIds: ['50010850'] }));
  expect(screen.getByRole('button', { name: '连衣裙' }).getAttribute('aria-pressed')).toBe('false');
  await press('T恤');
  await waitFor(() => expect(last()).toMatchObject({ childIds: ['50000671'] }));
  await press('T恤');
  await waitFor(() => expect(last()).not.toHaveProperty('childIds'));
});

it('asks for the stalls by turns unless the most ordered come first', async () => {
  open();
  fireEvent.click(await screen.findByRole('tab', { name: '档口' }));
  await waitFor(() => expect(last()).toMatchObject({ zdid: 42, is_flagship: 1, sort: 'default', isRandom: true }));
  await press('综合排序');
  fireEvent.click(await screen.findByRole('radio', { name: '代发量优先' }));
  await waitFor(() => expect(last()).toMatchObject({ sort: 'sale', isRandom: false }));
});

it('asks for nothing on a site without flagship stalls, and invites the owners of other stalls', async () => {
  Store.update(STATEKEYS.SITE_CURRENT_SITE, { zdid: 43, zd_name: '杭州' } as never);
  Store.update(STATEKEYS.USER_SHOP_INFO, { sid: 7, is_flagship: 0 } as never);
  open();
  await screen.findByText('杭州站暂无旗舰店入驻');
  expect(screen.getByText('入驻旗舰店')).toBeTruthy();
  expect(queries).toEqual([]);
});
