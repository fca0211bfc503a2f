import { expect, it } from 'vitest';
import type { RouteName } from '../../../src/framework/navigation/routeNames';
import { openApp } from '../openApp';
import { findBarriers } from './findBarriers';
import { openScreens } from './openScreens';

const tabs = ['首页', '逛市场', '进货车', '消息', '我的'];

/** What lies over the screens, and how one gets there. */
const sheets: [screen: RouteName, ...taps: string[]][] = [
  ['ROUTES_ITEM_DETAIL', '规格选择'],
  ['ROUTES_ITEM_DETAIL', '分享'],
  ['ROUTES_ITEM_DETAIL', '一键上传'],
  ['ROUTES_ITEM_DETAIL', '更多'],
  ['ROUTES_SEARCH_RESULT', '筛选'],
  ['ROUTES_SHOP_DETAIL', '简介', '联系档口'],
  ['ROUTES_SHOP_RANKING', '筛选'],
  ['ROUTES_FACTORY_LIST', '综合排序'],
  ['ROUTES_FACTORY_ORDER', '交货日期'],
  ['ROUTES_CART', '管理'],
  ['ROUTES_ADDRESS_EDIT', '所在地区'],
  ['ROUTES_ORDER_CONFIRM', '配送方式'],
  ['ROUTES_PAYMENT_CENTER_ENTRY', '立即支付'],
  ['ROUTES_ORDER_MY_ORDER', '筛选'],
  ['ROUTES_REFUND_CONFIRM', '原因'],
];

it.concurrent('lets everybody through the first start', async () => {
  const app = await openApp();
  const found: string[] = [];
  try {
    for (const button of ['同意', '跳过']) {
      await app.see(button).waitFor();
      await app.settle();
      found.push(...(await findBarriers(app.page)));
      await app.tap(button);
    }
  } finally {
    await app.close();
  }
  expect(found).toEqual([]);
});

it.concurrent('lets everybody use the tabs and what lies over the screens', async () => {
  const { openScreen, findAll, tap, settle, close } = await openScreens();
  const found: string[] = [];
  const check = async (name: string): Promise<void> => {
    await settle();
    found.push(...(await findAll()).map((barrier) => `${name} ${barrier}`));
  };
  try {
    for (const tab of tabs) {
      await tap(tab);
      await check(tab);
    }
    for (const [screen, ...taps] of sheets) {
      await openScreen(screen);
      for (const target of taps) await tap(new RegExp(`^${target}`));
      await check(`${screen} ${taps.join()}`);
    }
  } finally {
    await close();
  }
  expect(found).toEqual([]);
});
