import { act, render } from '@testing-library/react';
import type { AnimationItem } from 'lottie-web';
import { Profiler } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import type { MsgCaption } from '@/framework/api/records/notice';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { fetchPlayer } from '@/platform/lottie/fetchPlayer';
import { TabBarIcon } from './TabBarIcon';

const show = (type: string) => {
  const draw = vi.fn();
  const view = render(
    <Profiler id={type} onRender={draw}>
      {TabBarIcon(true, type, true)}
    </Profiler>,
  );
  draw.mockClear();
  return { ...view, draw };
};

beforeEach(() => {
  new Store({ state: { tab: {}, order: {}, notification: {}, site: {} } });
});

it('is drawn again by its own count only', () => {
  const cart = show('cart');
  const home = show('home');
  act(() => Store.update(STATEKEYS.ORDER_LIST_LENGTH, 120));
  act(() => Store.update(STATEKEYS.NAV_ACTIVATED, 'market'));
  act(() => Store.update(STATEKEYS.SITE_LIST, []));
  expect(cart.container.textContent).toContain('99+');
  expect([cart.draw.mock.calls.length, home.draw.mock.calls.length]).toEqual([1, 0]);
  act(() => Store.update(STATEKEYS.ORDER_LIST_LENGTH, 0));
  expect(cart.container.textContent).not.toMatch(/\d/);
});

it('adds up what is unread', () => {
  const captions = [{ unread_count: 3 }, {}, { unread_count: 4 }] as MsgCaption[];
  Store.update(STATEKEYS.MSG_CAPTION, captions);
  expect(show('notification').container.textContent).toContain('7');
});

it('moves once each time its tab becomes the active one', async () => {
  const player = (await fetchPlayer()) as unknown as { getRegisteredAnimations: () => AnimationItem[] };
  show('cart');
  const animation = await vi.waitFor(() => player.getRegisteredAnimations()[0] ?? expect.fail('no animation yet'));
  const play = vi.spyOn(animation!, 'goToAndPlay');
  const activate = (tab: 'cart' | 'home') => act(() => Store.update(STATEKEYS.NAV_ACTIVATED, tab));
  activate('cart');
  act(() => Store.update(STATEKEYS.ORDER_LIST_LENGTH, 2));
  expect(play).toHaveBeenCalledTimes(1);
  activate('home');
  activate('cart');
  expect(play).toHaveBeenCalledTimes(2);
});
