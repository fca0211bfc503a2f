import { afterEach, expect, it } from 'vitest';
import { accountOfScenario } from '../../sandbox/world/accounts';
import { followedIds } from '../../sandbox/world/follows';
import { goodsOfStall } from '../../sandbox/world/goods/goods';
import { allStalls, type Stall } from '../../sandbox/world/stalls/stalls';
import { openApp, type OpenedApp } from './openApp';
import { closeNotices, passGuide } from './steps';

let app: OpenedApp;

afterEach(() => app.close());

const followed = (): number[] => {
  const { world } = app.sandbox;
  const buyer = accountOfScenario(world, 'buyer-full');
  return buyer ? followedIds(world, buyer, 'stalls').map(Number) : [];
};

/** An ordinary stall that the buyer doesn't know yet, on a floor that is seen at one look. */
const newStall = (): Stall => {
  const known = followed();
  const stalls = allStalls(app.sandbox.world).filter(({ zdid }) => zdid === 42);
  const isOrdinary = ({ isFlagship, isGold, services }: Stall): boolean =>
    !isFlagship && !isGold && !services.includes(8) && !services.includes(11);
  const stall = stalls.find(
    (one) =>
      isOrdinary(one) && !known.includes(one.sid) && stalls.filter(({ floor }) => floor.id === one.floor.id).length < 5,
  );
  if (!stall) throw new Error('The buyer follows every stall');
  return stall;
};

it('leads from the market to a stall, into its goods, to its contacts and back to it through the follows', async () => {
  app = await openApp('buyer-full');
  const { page, see, tap, waitUntilIdle } = app;
  await closeNotices(app);
  await passGuide(app);
  const stall = newStall();
  const goods = goodsOfStall(app.sandbox.world, stall).filter(({ isOnSale }) => isOnSale);
  const cheapest = Math.min(...goods.map(({ pricePifa }) => pricePifa));

  // By market and floor.
  await tap('逛市场');
  await tap('市场');
  await tap(stall.market.name);
  await tap(stall.floor.name);
  await waitUntilIdle();
  await tap(stall.shopName);

  // Its goods: the cheapest first, and one by its number.
  await tap('价格');
  await waitUntilIdle();
  await see(new RegExp(`¥\\s*${cheapest}`))
    .first()
    .waitFor();
  await tap('搜索');
  const field = page.getByPlaceholder('请输入宝贝关键字或货号');
  await field.fill(goods[0]?.itemNo ?? '');
  await field.press('Enter');
  await see(new RegExp(goods[0]?.title ?? ''))
    .first()
    .waitFor();
  await tap('清空');
  await expect.poll(() => field.inputValue()).toBe('');
  await tap('取消');

  await tap('关注档口');
  await expect.poll(followed).toContain(stall.sid);
  await tap('简介');
  await tap('联系档口');
  await tap(stall.address);
  await app.hear('已复制地址');

  await app.goBack();
  await tap('我的');
  await tap(/^关注 \d+/);
  await tap('档口');
  await see(stall.shopName).waitFor();
  await app.goBack();
  await tap('首页');
  await tap('关注上新');
  await page.getByPlaceholder('搜索商品货号、标题或档口名').fill(stall.shopName);
  await see(new RegExp(`\\] ${stall.shopName}`)).waitFor();

  await app.goBack();
  await tap('档口排行榜');
  await tap('类目榜');
  await tap(app.inReach(page.getByRole('button', { name: /人气值/ })).first());
  await see('宝贝').waitFor();
  await app.goBack();
  await see('类目榜').waitFor();
  expect(app.errors).toEqual([]);
});
