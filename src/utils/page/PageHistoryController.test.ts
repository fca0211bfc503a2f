import { expect, it } from 'vitest';
import { PageHistoryController } from './PageHistoryController';

it('knows which of the stacked pages is on top', () => {
  const history = new PageHistoryController();
  expect(history.isLast('a')).toBe(true);
  history.setRoute('a');
  history.setRoute('b');
  expect([history.isLast('a'), history.isLast('b')]).toEqual([false, true]);
  history.removeRoute();
  expect(history.isLast('a')).toBe(true);
});
