import { beforeAll, expect, it } from 'vitest';
import { cheapTaps } from '../../scripts/bench/cheapTaps.mjs';
import { ownStall } from '../../scripts/bench/ownStall.mjs';
import { buildYardstick, folder, yardstick } from '../../scripts/lib/webBuild.mjs';

beforeAll(buildYardstick);

// What is quick enough only `npm run bench` says, on a machine that does nothing else.
it.each(Object.entries({ cheapTaps, ownStall }))('can still measure %s', async (_name, measure) => {
  const figures = await measure({ app: folder, yardstick, rounds: 1 });
  expect(figures.length).toBeGreaterThan(0);
  for (const { figure } of figures) expect(figure).toMatch(/\d/);
});
