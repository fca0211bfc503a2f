import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { ApiClient } from '@/framework/api/ApiClient';
import { UserContextProvider } from '@/framework/session/UserContext';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { clipboard } from '@/platform/clipboard';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';
import { ComparedGoods } from '@/screens/search/title/ComparedGoods';
import { ItemPriceBlock, type ItemPriceBlockProps } from './ItemPriceBlock';
import { ItemTrainAdGoods } from './ItemTrainAdGoods';

const sandbox = startSandbox();

const show = (props: Partial<ItemPriceBlockProps>): string => {
  const { container } = render(
    <UserContextProvider>
      <Root>
        <ItemPriceBlock storeKey="page" {...props} />
      </Root>
    </UserContextProvider>,
  );
  return container.textContent;
};

const goodsOfSite54 = async (): Promise<LoadedGoods> => {
  const { data } = await ApiClient.item.getItemDetail({ goodsID: '5400101', terminalID: '' });
  return data as LoadedGoods;
};

it('hides the price of a site from guests until they have signed in', async () => {
  Store.update(STATEKEYS.APP_FECONFIG, { siteLoginToSeePrice: [54] } as never);
  const data = await goodsOfSite54();
  expect(show({ data })).not.toMatch(/¥\d/);
  screen.getByText('登录查看价格');
  act(() => void signInAs(sandbox, 'buyer-full'));
  await waitFor(() => expect(document.body.textContent).toContain(`¥${data.item_price_pifa}`));
  expect(screen.queryByText('登录查看价格')).toBeNull();
});

it('hides the price from guests where the goods stands beside others, too', async () => {
  Store.update(STATEKEYS.APP_FECONFIG, { siteLoginToSeePrice: [54] } as never);
  const goods = await goodsOfSite54();
  const { container } = render(
    <UserContextProvider>
      <ItemTrainAdGoods data={[goods]} />
      <ComparedGoods {...goods} />
    </UserContextProvider>,
  );
  expect(container.textContent).toMatch(/登录可见.*登录查看价格/);
  expect(container.textContent).not.toContain('¥');
});

it('shows the tiers in place of the single price', () => {
  const supplyChain = [
    { batchSizeFrom: 2, batchSizeTo: 9, supplyChainPrice: 10 },
    { batchSizeFrom: 10, batchSizeTo: 99, supplyChainPrice: 9.5 },
  ];
  const dearer = [{ batchSizeFrom: 2, batchSizeTo: 9, supplyChainPrice: 12 }];
  const data = { gid: 1, zdid: 42, item_price_pifa: 77, skus: [{ supplyChain }, { supplyChain: dearer }] };
  const text = show({ data: data as unknown as LoadedGoods });
  expect(text).toContain('¥10.00起2件起批¥9.50≥10件');
  expect(text).not.toContain('77');
});

it('shows guests what the tapped card knew, and its price only if its site may', () => {
  Store.update(STATEKEYS.APP_FECONFIG, { siteLoginToSeePrice: [54] } as never);
  const known = { item_title: '连衣裙', item_price_pifa: 88, item_no: 'A-12' };
  expect(show({ data: { ...known, zdid: 42 } })).toMatch(/¥88.*连衣裙/);
  expect(show({ data: { ...known, zdid: 54 } })).not.toContain('88');
  expect(show({ data: known })).not.toContain('88');
});

it('names the order discount in whole yuan, and only when there is one', () => {
  expect(show({ itemDiscount: 4.6 })).toContain('下单减 5 元');
  for (const itemDiscount of [0, 0.4]) expect(show({ itemDiscount })).not.toContain('下单减');
});

it('copies the title with the whole item number', async () => {
  const copy = vi.spyOn(clipboard, 'setText').mockResolvedValue();
  show({ data: { zdid: 42, item_no: 'A-12', item_title: '衬衫' }, isPostageFree: true });
  fireEvent.click(screen.getByLabelText('衬衫 包邮，复制标题'));
  await screen.findByText('标题复制成功');
  expect(copy).toHaveBeenCalledWith('[A-12] 衬衫');
});
