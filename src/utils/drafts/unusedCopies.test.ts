import { expect, it, vi } from 'vitest';
import { Navigator } from '@/framework/navigation/Navigator';
import { oldCopies } from '@/platform/photos/oldCopies';
import { unusedCopies } from './unusedCopies';

it.each([
  { pages: ['ROUTES_MAIN'], isDiscarded: true },
  { pages: ['ROUTES_MAIN', 'ROUTES_USER_SETTING_PAGE'], isDiscarded: true },
  { pages: ['ROUTES_MAIN', 'ROUTES_FACTORY_ORDER', 'ROUTES_USER_SETTING_PAGE'], isDiscarded: false },
])('with $pages open, chosen photos are deleted: $isDiscarded', ({ pages, isDiscarded }) => {
  const routes = pages.map((name) => ({ name, key: name }));
  vi.spyOn(Navigator, 'getNavigationState').mockReturnValue({ routes });
  vi.spyOn(oldCopies, 'getSize').mockReturnValue(5);
  const discard = vi.spyOn(oldCopies, 'discard');
  expect(unusedCopies.getSize()).toBe(isDiscarded ? 5 : 0);
  unusedCopies.discard();
  expect(discard).toHaveBeenCalledTimes(isDiscarded ? 1 : 0);
});
