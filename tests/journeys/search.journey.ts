import { afterEach, expect, it } from 'vitest';
import { searchGoods } from '../../sandbox/world/goods/searchGoods';
import { searchStalls } from '../../sandbox/world/stalls/searchStalls';
import { openApp, type OpenedApp } from './openApp';
import { closeNotices, passGuide } from './steps';

let app: OpenedApp;

afterEach(() => app.close());

/** Black coats for 100 to 200 yuan in the market that has most of them, the cheapest first. */
const findCoats = () => {
  const wanted = { siteId: 42, keyword: '大码毛呢大衣', colors: ['黑色'], piFaPriceGt: 100, piFaPriceLt: 200 };
  const coats = searchGoods(app.sandbox.world, { ...wanted, sort: 'price_asc' });
  const inMarket = (id: number) => coats.filter(({ stall }) => stall.market.id === id);
  const [best] = coats.toSorted((a, b) => inMarket(b.stall.market.id).length - inMarket(a.stall.market.id).length);
  if (!best) throw new Error('No coats');
  return { market: best.stall.market, numbers: inMarket(best.stall.market.id).map(({ itemNo }) => itemNo) };
};

/** What is in sight, as one reads it: lists use their places in any order. */
const inOrder = (buttons: (HTMLElement | SVGElement)[]): string[] =>
  buttons
    .map((button) => ({ name: button.ariaLabel ?? button.textContent, box: button.getBoundingClientRect() }))
    .filter(({ box }) => box.bottom > 0 && box.top < innerHeight)
    .toSorted((one, other) => one.box.top - other.box.top || one.box.left - other.box.left)
    .map(({ name }) => name.trim());

it('leads from a word to the right coat, stall and factory, and back to where one was', async () => {
  app = await openApp('buyer-full');
  const { page, see, tap } = app;
  const field = page.getByRole('textbox').locator('visible=true').last();
  const namesOf = (name: RegExp) => page.getByRole('button', { name }).locator('visible=true').evaluateAll(inOrder);
  const numbersOf = async () => (await namesOf(/^\[/)).map((name) => name.split(' ')[1]);
  await closeNotices(app);
  await passGuide(app);
  await tap(/^搜索商品/);
  await field.fill('大衣');
  await tap('大码毛呢大衣');

  const { market, numbers } = findCoats();
  await tap('筛选');
  for (const choice of ['100-200', '黑色', market.alias, '完成', '价格']) await tap(choice);
  await expect.poll(numbersOf).toEqual(numbers);
  await tap(new RegExp(` ${numbers[2]} `));
  await see('规格选择').waitFor();
  await app.goBack();
  await see('规格选择').waitFor({ state: 'hidden' });
  expect(await numbersOf()).toEqual(numbers);

  // A filter that leaves nothing offers the way back.
  await tap('筛选');
  for (const choice of ['预售', '完成', '重置搜索']) await tap(choice);
  await expect.poll(numbersOf).not.toEqual([]);

  // A long list stands where it was left.
  await page.mouse.move(180, 500);
  await page.mouse.wheel(0, 900);
  await app.waitUntilIdle();
  const inSight = await numbersOf();
  await tap(new RegExp(` ${inSight[2]} `));
  await see('规格选择').waitFor();
  await app.goBack();
  await see('规格选择').waitFor({ state: 'hidden' });
  expect(await numbersOf()).toEqual(inSight);

  // Back at the empty field: what was searched stands there to be searched again.
  await tap('清空');
  await see('历史搜索').waitFor();
  expect(await field.inputValue()).toBe('');
  await tap('大码毛呢大衣');
  await expect.poll(numbersOf).not.toEqual([]);

  // Stalls of one market, the most ordered first.
  await tap(field);
  await tap('档口');
  await field.fill('服饰');
  await page.keyboard.press('Enter');
  for (const choice of ['市场', market.name, '全部楼层', '默认排序', '代发量优先']) await tap(choice);
  const stalls = searchStalls(app.sandbox.world, { zdid: 42, keyword: '服饰', marketIds: [market.id] });
  const names = stalls.toSorted((one, other) => other.sold - one.sold).map(({ shopName }) => shopName);
  const firstStalls = async () => {
    const rows = await namesOf(/服饰/);
    return rows.slice(0, 4).map((row) => names.find((name) => row.includes(name)));
  };
  await expect.poll(firstStalls).toEqual(names.slice(0, 4));
  await tap(names[2] ?? '');
  await page.waitForURL(/shop-detail/);
  await app.goBack();
  await see('代发量优先').waitFor();
  expect(await firstStalls()).toEqual(names.slice(0, 4));

  await tap(field);
  await tap('工厂');
  await field.fill('大衣');
  await page.keyboard.press('Enter');
  for (const choice of ['综合排序', '我的收藏']) await tap(choice);
  await expect.poll(() => page.getByText('已收藏').locator('visible=true').count()).toBe(1);
  expect(app.errors).toEqual([]);
});

it('shows a list to its end below the advertised stalls, which fold away if it is long', async () => {
  app = await openApp('buyer-full');
  const { page, see } = app;
  await closeNotices(app);
  await passGuide(app);
  const bottomOf = async (text: string): Promise<number> => {
    const box = await see(text).boundingBox();
    return box ? box.y + box.height : 0;
  };
  for (const [keyword, way] of [
    ['T恤', 176],
    ['毛衣', 0],
  ] as const) {
    await page.goto(new URL(`/search-kidswear?keyword=${encodeURIComponent(keyword)}`, page.url()).href);
    await page.getByText('¥').nth(3).waitFor();
    const top = await bottomOf('综合');
    await page.mouse.move(180, 600);
    const scrollToEnd = async (): Promise<number> => {
      await page.mouse.wheel(0, 5000);
      await see('已经到底了哦~').waitFor();
      return top - (await bottomOf('综合'));
    };
    await expect.poll(scrollToEnd).toBe(way);
    // The end's own margin lies between the text and the edge of the screen.
    await expect.poll(() => bottomOf('已经到底了哦~')).toBeCloseTo(795, -1);
  }
});
