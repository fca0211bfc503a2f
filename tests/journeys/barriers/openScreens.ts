import { accountOfScenario, type Account } from '../../../sandbox/world/accounts';
import { skipHints } from '../../../scripts/lib/skipHints.mjs';
import type { RouteName } from '../../../src/framework/navigation/routeNames';
import { openApp } from '../openApp';
import { passGuide } from '../steps';
import { findBarriers } from './findBarriers';
import type { WayIn } from './openings/AreaOpenings';
import { findOpenings } from './openings/findOpenings';
import { screenStack } from './screenStack';

/** The app of the sandbox's busy buyer, with every screen at hand. */
export const openScreens = async () => {
  const app = await openApp('buyer');
  const { page, sandbox, settle, tap, address } = app;
  const buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
  buyer.seller = { type: 1, remark: '' };
  // Sheets and dialogs are there at once.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await skipHints(page);
  await passGuide(app);
  const openings = await findOpenings(sandbox.world, buyer, address);
  // Nothing moves by itself there.
  await tap('我的');
  const { open, top } = await screenStack(page);

  const openScreen = async (name: RouteName): Promise<void> => {
    const opening = openings[name];
    const { from, tap: target } = (opening ?? {}) as Partial<WayIn>;
    if (from && target) {
      await openScreen(from);
      await tap(new RegExp(`${target}$`));
    } else await open(name, opening);
    await settle();
  };

  const dialogs = page.locator('[aria-modal=true]');

  return {
    ...app,
    openScreen,
    top,
    /** What is in the way as it stands now, and once every dialog is closed by the keyboard. */
    findAll: async (): Promise<string[]> => {
      const found = await findBarriers(page);
      for (let closed = 0; closed < 4 && (await dialogs.count()) > 0; closed += 1) {
        await page.keyboard.press('Escape');
        await settle();
        found.push(...(await findBarriers(page)));
      }
      return (await dialogs.count()) > 0 ? [...found, "has a dialog that Escape doesn't close"] : found;
    },
  };
};
