import { accountOfScenario, type Account } from '../../../sandbox/world/accounts';
import type { RouteName } from '@/framework/navigation/routeNames';
import { openApp } from '../openApp';
import { passGuide } from '../steps';
import { findBarriers } from './findBarriers';
import type { InCity, WayIn } from './openings/AreaOpenings';
import { findOpenings, type Role } from './openings/findOpenings';
import { screenStack } from './screenStack';

/** Where the app begins. */
const HOME_CITY = '广州';

const people = { buyer: 'buyer-full', owner: 'owner' };

/** The app of the sandbox's busy buyer, or of the owner of some stalls, with every screen of theirs at hand. */
export const openScreens = async (role: Role = 'buyer') => {
  const app = await openApp(role, {
    prepare: async (page, world) => {
      // However long it takes to see them all, orders stay as they are.
      world.clock.hold();
      (accountOfScenario(world, people[role]) as Account).seller = { type: 1, remark: '' };
      // Sheets and dialogs are there at once.
      await page.emulateMedia({ reducedMotion: 'reduce' });
    },
  });
  const { page, sandbox, waitUntilIdle, tap, address, closeDialogs } = app;
  const user = accountOfScenario(sandbox.world, people[role]) as Account;
  await passGuide(app);
  const openings = await findOpenings(role, sandbox.world, user, address);
  // Nothing moves by itself there.
  await tap('我的');
  await waitUntilIdle();
  const { open, top } = await screenStack(page);

  let current = HOME_CITY;
  const goToCityOf = async (name: RouteName): Promise<void> => {
    const { city = HOME_CITY } = (openings[name] ?? {}) as Partial<InCity>;
    if (city === current) return;
    current = city;
    await open('ROUTES_SITE_MENU');
    await tap(city);
    // It leads to Home, which never stands still.
    await tap('我的');
    await waitUntilIdle();
  };

  const openScreen = async (name: RouteName): Promise<void> => {
    const opening = openings[name];
    const { from, tap: target } = (opening ?? {}) as Partial<WayIn>;
    await goToCityOf(name);
    if (from && target) {
      await openScreen(from);
      await tap(new RegExp(`${target}$`));
    } else await open(name, opening);
    await waitUntilIdle();
  };

  return {
    ...app,
    openScreen,
    /** Before a screen is opened that only one city has. */
    goToCityOf,
    top,
    /** What is in the way as it stands now, and once every dialog is closed by the keyboard. */
    findAll: async (): Promise<string[]> => {
      const found = await findBarriers(page);
      const left = await closeDialogs(async () => found.push(...(await findBarriers(page))));
      return left ? [...found, `has a dialog that Escape doesn't close: ${left}`] : found;
    },
  };
};
