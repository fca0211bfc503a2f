import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { giveRoom } from '../../../../tests/giveRoom';
import { startSandbox } from '../../../../tests/sandbox/startSandbox';
import { Root } from '../../../components/overlay/Root';
import { apiMap } from '../../../framework/api/apiMap';
import type { GoodsIndexQuery } from '../../../framework/api/records/goodsSearch';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { Store } from '../../../framework/store/Store';
import ShopFlagshipScreen from '../ShopFlagshipScreen';

const sandbox = startSandbox();
giveRoom();

const open = async (zdid: number, zd_name: string) => {
  await act(async () => Store.update(STATEKEYS.SITE_CURRENT_SITE, { zdid, zd_name } as never));
  render(
    <Root>
      <ShopFlagshipScreen />
    </Root>,
  );
};

it('narrows the goods by a hot category or by one of the bar, never by both', async () => {
  const asked: Partial<GoodsIndexQuery>[] = [];
  sandbox.answer(apiMap.item.getEsItemList, ({ childIds, sort, customOrder }) => {
    asked.push({ childIds, sort, customOrder } as Partial<GoodsIndexQuery>);
    return { items: [], page: 1, pageSize: 20, pageCount: 0, total: 0 };
  });
  await open(42, '广州');
  const last = (query: Partial<GoodsIndexQuery>) => waitFor(() => expect(asked.at(-1)).toEqual(query));
  await last({ sort: 'default' });
  fireEvent.click(await screen.findByText('连衣裙'));
  await last({ sort: 'default', childIds: ['50010850'] });
  fireEvent.click(await screen.findByText('销量'));
  await last({ customOrder: [{ asc: false, field: 'daifa_num' }], childIds: ['50010850'] });
  fireEvent.click(screen.getByText('连衣裙'));
  await last({ customOrder: [{ asc: false, field: 'daifa_num' }] });
});

it('says that a site has no flagship stalls', async () => {
  await open(43, '杭州');
  await screen.findByText('杭州站暂无旗舰店入驻');
  expect(sandbox.countOf(apiMap.item.getEsItemList)).toBe(0);
});
