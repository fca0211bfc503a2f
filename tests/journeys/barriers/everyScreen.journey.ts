import { expect, it } from 'vitest';
import type { RouteName } from '../../../src/framework/navigation/routeNames';
import { screenSources } from '../../../src/framework/start/areas';
import { openScreens } from './openScreens';

const built = Object.entries(screenSources)
  .filter(([, source]) => source !== 'planned')
  .map(([name]) => name as RouteName);

/** What a screen says that got nothing to show. */
const failures = /出错了|竟然崩溃了|请求超时|加载失败|页面打不开/;

/** Browsers that share the screens. */
const parts = [0, 1, 2];

it.concurrent.each(parts)('lets everybody use every screen (%i)', async (part) => {
  const { openScreen, top, findAll, see, close } = await openScreens();
  const found: string[] = [];
  try {
    for (const name of built.filter((_, place) => place % parts.length === part)) {
      await openScreen(name);
      const barriers = await findAll();
      if ((await top()) !== name) barriers.push(`${await top()} opened in its place`);
      if (await see(failures).count()) barriers.push(`has nothing to show: ${await see(failures).innerText()}`);
      found.push(...barriers.map((barrier) => `${name} ${barrier}`));
    }
  } finally {
    await close();
  }
  expect(found).toEqual([]);
});
