import { beforeEach, expect, it, vi, type MockInstance } from 'vitest';
import { startStore } from '@/tests/sandbox/startSandbox';
import { Toast } from '@/components/overlay/Toast';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { goodsDetailKey } from '@/utils/item/LoadedGoods';
import { pageHistory } from '@/utils/item/pageHistory';
import { contactStall, enterStall } from './goodsActions';

const KEY = 'page';
const goods = { gid: 1, shopInfo: { shop_id: 7 } };
let go: MockInstance;

beforeEach(async () => {
  go = vi.spyOn(Navigator, 'to').mockReturnValue();
  await startStore();
  pageHistory.setRoute(KEY);
});

it('opens the stall as soon as the page knows it, however early the press came', async () => {
  const pressed = enterStall(KEY);
  Store.update(goodsDetailKey(KEY), { gid: 1 } as never);
  expect(go).not.toHaveBeenCalled();
  Store.update(goodsDetailKey(KEY), goods as never);
  await pressed;
  expect(go).toHaveBeenCalledWith('ROUTES_SHOP_DETAIL', expect.objectContaining({ id: 7 }));
});

it('opens nothing once the page was left', async () => {
  const pressed = enterStall(KEY);
  pageHistory.removeRoute(KEY);
  Store.update(goodsDetailKey(KEY), goods as never);
  await pressed;
  expect(go).not.toHaveBeenCalled();
});

it.each([enterStall, contactStall])('says that the stall has left', async (press) => {
  const say = vi.spyOn(Toast, 'info').mockReturnValue();
  Store.update(goodsDetailKey(KEY), { gid: 1, shopInfo: { kefu_info: {}, shopExtend: {} } } as never);
  await press(KEY);
  expect(say).toHaveBeenCalledWith('店铺不存在');
  expect(go).not.toHaveBeenCalled();
});
