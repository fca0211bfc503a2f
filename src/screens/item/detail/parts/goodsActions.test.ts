import { beforeEach, expect, it, vi } from 'vitest';
import { startStore } from '../../../../../tests/sandbox/startSandbox';
import { Store } from '../../../../framework/store/Store';
import { showShopContactCard } from '../../../../parts/shop/contact/showShopContactCard';
import { goodsDetailKey } from '../../../../utils/item/LoadedGoods';
import { pageHistory } from '../../../../utils/item/pageHistory';
import { contactStall } from './goodsActions';

vi.mock('../../../../parts/shop/contact/showShopContactCard', () => ({ showShopContactCard: vi.fn(async () => {}) }));

const KEY = 'page';
const goods = { gid: 1, shopInfo: { shop_id: 7 } };

beforeEach(async () => {
  vi.mocked(showShopContactCard).mockClear();
  await startStore();
  pageHistory.setRoute(KEY);
});

it('asks the stall as soon as the page knows it, however early the press came', async () => {
  const pressed = contactStall(KEY);
  Store.update(goodsDetailKey(KEY), { gid: 1 } as never);
  expect(showShopContactCard).not.toHaveBeenCalled();
  Store.update(goodsDetailKey(KEY), goods as never);
  await pressed;
  expect(showShopContactCard).toHaveBeenCalledWith(expect.objectContaining({ shopInfo: { shop_id: 7 } }));
});

it('asks nobody once the page was left', async () => {
  const pressed = contactStall(KEY);
  pageHistory.removeRoute(KEY);
  Store.update(goodsDetailKey(KEY), goods as never);
  await pressed;
  expect(showShopContactCard).not.toHaveBeenCalled();
});
