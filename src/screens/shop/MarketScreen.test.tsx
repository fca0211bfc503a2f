import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { watchFailures } from '@/tests/sandbox/watchFailures';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import type { MarketShopRecord } from '@/framework/api/records/stall';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { pageCtrl } from '@/utils/market/pageCtrl';
import MarketScreen from './MarketScreen';

const sandbox = startSandbox();
const failures = watchFailures();
mockLayoutSize();

const goTo = (zdid: number, zd_name: string) =>
  act(async () => Store.update(STATEKEYS.SITE_CURRENT_SITE, { zdid, zd_name } as never));

const tabs = () => screen.queryAllByRole('tab').map(({ textContent }) => textContent);

/** One stall whose name tells what was asked for. */
const answerWithQuery = () =>
  sandbox.answer(apiMap.market.searchShop, ({ zdid, is_gold, is_flagship, sort = 'random' }) => {
    const shop_name = [zdid, is_gold && 'gold', is_flagship && 'flagship', sort].filter(Boolean).join(' ');
    const items = [
      { shop_id: 42001, shop_name, zdid, main_cate_name: ['大衣', '大衣'] } as unknown as MarketShopRecord,
    ];
    return { items, page: 1, pageSize: 30, pageCount: 1, total: 1 };
  });

beforeEach(async () => {
  answerWithQuery();
  await goTo(42, '广州');
  render(
    <Root>
      <MarketScreen />
    </Root>,
  );
  await screen.findByText('42 random');
});

it('parts the stalls by kind as far as the site has them', async () => {
  expect(tabs()).toEqual(['全部', '旗舰店', '金牌商家']);
  act(() => pageCtrl.changeTab('2'));
  await screen.findByText('42 gold random');
  await goTo(52, '新塘');
  await screen.findByText('52 random');
  expect(tabs()).toEqual(['全部', '旗舰店']);
  act(() => pageCtrl.changeTab('2'));
  expect(screen.queryByText(/gold/)).toBeNull();
});

it('says what the stalls are ordered by, also when the new order can’t be had', async () => {
  const choose = async (from: string, to: string) => {
    fireEvent.click(await screen.findByText(from));
    fireEvent.click(await screen.findByRole('radio', { name: to }));
  };
  await choose('默认排序', '代发量优先');
  await screen.findByText('42 sale');
  sandbox.answer(apiMap.market.searchShop, refuse('稍后再试'));
  await choose('代发量优先', '默认排序');
  await waitFor(() => expect(failures.mock.lastCall?.[0]).toBe('稍后再试'));
  await screen.findByText('代发量优先');
  expect(screen.getByText('42 sale')).toBeTruthy();
});
