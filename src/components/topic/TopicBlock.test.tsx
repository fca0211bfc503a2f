/*
 * Renders a topic for two sites and checks its visible text and the page that a press opens.
 */
import { fireEvent, render } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import type { Site } from '@/framework/api/records/site';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { TopicBlock } from './TopicBlock';

const topic = { id: 1, img: 'https://elsewhere.test/a.png', url: '/topic/1', title: '早春风衣', check_num: 0 };

afterEach(() => vi.restoreAllMocks());

it.each([
  [42, '电商热款'],
  [43, '热门专题'],
])('opens its page under the name that site %i has for it', (zdid, title) => {
  // The store has to hold the site before the press, because `isHotTopic` reads it only then.
  new Store({ state: { site: {} } });
  Store.update(STATEKEYS.SITE_CURRENT_SITE, { zdid } as Site);
  // Replaces the navigation, so the press is recorded but opens nothing.
  const open = vi.spyOn(Navigator, 'to').mockImplementation(() => undefined);
  const { container, getByRole } = render(<TopicBlock topic={topic} />);
  // The title stands alone because a `check_num` of 0 shows no view count.
  expect(container.textContent).toBe('早春风衣');
  fireEvent.click(getByRole('button', { name: '早春风衣' }));
  expect(open).toHaveBeenCalledWith('ROUTES_VOSK_WEBVIEW', { url: '/topic/1', title });
});
