import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { accountOfScenario, type Account } from '../../../sandbox/world/accounts';
import { skipHints } from '../../../scripts/lib/skipHints.mjs';
import { ROUTES, TabRouteMap, type RouteName } from '../../../src/framework/navigation/routeNames';
import { openApp, type OpenedApp } from '../openApp';
import { passGuide } from '../steps';
import { findBarriers } from './findBarriers';
import { findOpenings, type WayIn } from './openings';
import { screenStack } from './screenStack';

const routeTable = readFileSync('src/framework/start/routes.ts', 'utf8');
const built = Object.keys(ROUTES).filter(
  (name) => !(name in TabRouteMap) && name !== 'ROUTES_MAIN' && !routeTable.includes(`${name}: planned(`),
) as RouteName[];

/** What a screen says that got nothing to show. */
const failures = /出错了|竟然崩溃了|请求超时|加载失败|页面打不开/;

/** With what opens by itself, and then without. */
const checkScreen = async ({ page, settle }: OpenedApp): Promise<string[]> => {
  const found = await findBarriers(page);
  const dialogs = page.locator('[aria-modal=true]');
  for (let closed = 0; closed < 4 && (await dialogs.count()) > 0; closed += 1) {
    await page.keyboard.press('Escape');
    await settle();
    found.push(...(await findBarriers(page)));
  }
  return (await dialogs.count()) > 0 ? [...found, "has a dialog that Escape doesn't close"] : found;
};

/** Browsers that share the screens. */
const parts = [0, 1, 2];

it.concurrent.each(parts)('lets everybody use every screen (%i)', async (part) => {
  const app = await openApp('buyer');
  const { page, sandbox, see, settle, tap, address } = app;
  const buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
  buyer.seller = { type: 1, remark: '' };
  const found: string[] = [];
  try {
    await skipHints(page);
    await passGuide(app);
    const openings = await findOpenings(sandbox.world, buyer, address);
    // Nothing moves by itself there.
    await tap('我的');
    const screens = await screenStack(page);
    const open = async (name: RouteName): Promise<void> => {
      const opening = openings[name];
      const { from, tap: target } = (opening ?? {}) as Partial<WayIn>;
      if (from && target) {
        await open(from);
        await tap(new RegExp(`${target}$`));
      } else await screens.open(name, opening);
      await settle();
    };
    for (const name of built.filter((_, place) => place % parts.length === part)) {
      await open(name);
      const barriers = await checkScreen(app);
      if ((await screens.top()) !== name) barriers.push(`${await screens.top()} opened in its place`);
      if (await see(failures).count()) barriers.push(`has nothing to show: ${await see(failures).innerText()}`);
      found.push(...barriers.map((barrier) => `${name} ${barrier}`));
    }
  } finally {
    await app.close();
  }
  expect(found).toEqual([]);
});
