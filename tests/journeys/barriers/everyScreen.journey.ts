import { beforeAll, expect, it } from 'vitest';
import { addFault } from '../../../sandbox/world/faults';
import type { RouteName } from '@/framework/navigation/routeNames';
import { screenSources } from '@/framework/start/screenSources';
import { getLayoutShifts, watchMoves } from '../layoutShifts';
import { lookAtGoods } from '../lookAtGoods';
import { roleFor } from './openings/findOpenings';
import { openScreens } from './openScreens';

const built = Object.keys(screenSources) as RouteName[];

/** What a screen says that got nothing to show. */
const failures = /出错了|竟然崩溃了|请求超时|加载失败|页面打不开/;

/** How many screens a browser uses: few enough for its time on a busy machine, too. */
const SHARE = 25;
const shares = (['buyer', 'owner'] as const).flatMap((role) => {
  const screens = built.filter((name) => roleFor(name) === role);
  const count = Math.ceil(screens.length / SHARE);
  return Array.from({ length: count }, (_, share) => {
    const own = screens.filter((_name, index) => index % count === share);
    return [role, share, own] as const;
  });
});

beforeAll(lookAtGoods);

it.concurrent.each(shares)('lets every %s use every screen (%i)', async (role, _share, screens) => {
  const { openScreen, top, findAll, see, close, page, sandbox } = await openScreens(role);
  const found: string[] = [];
  // What comes late finds its place kept.
  addFault(sandbox.world, { delay: 0.4 });
  await watchMoves(page);
  try {
    for (const name of screens) {
      await openScreen(name);
      const barriers = (await getLayoutShifts(page)).map((move) => `moves by itself: ${move}`);
      barriers.push(...(await findAll()));
      if ((await top()) !== name) barriers.push(`${await top()} opened in its place`);
      if (await see(failures).count()) barriers.push(`has nothing to show: ${await see(failures).innerText()}`);
      found.push(...barriers.map((barrier) => `${name} ${barrier}`));
    }
  } finally {
    await close();
  }
  expect(found).toEqual([]);
});
