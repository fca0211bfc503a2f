import { expect, it } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { ApiClient } from '@/framework/api/ApiClient';
import type { GoodsRow } from '@/framework/api/records/goods';
import type { PageOf } from '@/parts/list/Pages';
import { GoodsPages } from './GoodsPages';

const sandbox = startSandbox();
const GZ = 42;

/** Goods as an older service sends them: its flag only says that the stall may be asked. */
class FlaggedGoods extends GoodsPages {
  protected override async fetchPage(): Promise<PageOf<GoodsRow>> {
    const { data } = await ApiClient.search.getGoodsSearchResult({ site_id: GZ, page: 1, page_size: 40 });
    return { rows: (data?.items ?? []).map((row) => ({ ...row, isPostageDiscount: true })), isLast: true };
  }

  protected override fetchPromotes = async () => undefined;
  protected override failureWords = '';
}

const discounted = async (): Promise<number> => {
  const pages = new FlaggedGoods(GZ);
  await pages.refresh();
  const isMarked = () => pages.view.rows.some((row) => 'is_store_stop' in row);
  for (let wait = 0; wait < 20 && !isMarked(); wait += 1) await new Promise((resolve) => setTimeout(resolve, 5));
  expect(pages.view.rows).toHaveLength(40);
  return pages.view.rows.filter(({ isPostageDiscount }) => isPostageDiscount).length;
};

it('promises a discount on the postage only where the platform confirms it', async () => {
  const count = await discounted();
  expect(count).toBeGreaterThan(0);
  expect(count).toBeLessThan(40);
  addFault(sandbox.world, { on: 'is.advert.shop', isCutOff: true });
  expect(await discounted()).toBe(0);
});
