/*
 * Renders the header button with a fresh Store and replaced services, and checks when it fetches
 * its counts and when it shows its dot. The services are one shared object, so every test's
 * replacements are undone after it.
 */
import { act, render } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Site } from '@/framework/api/records/site';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { ExtraButton, extraButtonServices } from './ExtraButton';

const own = { ...extraButtonServices };
/**
 * The dot has no text of its own; the button's label contains these words only while the dot is
 * drawn.
 */
const hasDot = (container: HTMLElement): boolean => container.innerHTML.includes('有新消息');

beforeEach(() => {
  new Store({ state: { site: {}, order: {}, notification: {} } });
  extraButtonServices.updateDaifaCartCount = vi.fn(() => Promise.resolve());
  // Rejects, so the first test also shows that a failed fetch leaves the stored count and its dot
  // in place.
  extraButtonServices.fetchMsgCaption = vi.fn(() => Promise.reject(new Error('超时')));
});

afterEach(() => Object.assign(extraButtonServices, own));

it('fetches the counts of a signed-in user, again for every site', async () => {
  extraButtonServices.checkLogin = () => Promise.resolve(100);
  Store.update(STATEKEYS.ORDER_LIST_LENGTH, 2);
  const { container } = render(<ExtraButton />);
  await act(async () => undefined);
  // A new `zdid` runs the effect again, which makes the second call.
  await act(async () => Store.update(STATEKEYS.SITE_CURRENT_SITE, { zdid: 43 } as Site));
  expect(extraButtonServices.updateDaifaCartCount).toHaveBeenCalledTimes(2);
  expect(hasDot(container)).toBe(true);
});

it('fetches nothing while nobody is signed in, and shows the stored counts', async () => {
  const plus = render(<ExtraButton />);
  const more = render(<ExtraButton type="more" />);
  await act(async () => Store.update(STATEKEYS.ORDER_LIST_LENGTH, 1));
  expect(extraButtonServices.fetchMsgCaption).not.toHaveBeenCalled();
  // Both buttons see the same count of 1, but the "more" variant never has a dot.
  expect([hasDot(plus.container), hasDot(more.container)]).toEqual([true, false]);
});
