import { expect, it, vi } from 'vitest';
import * as HomeUtils from '../home/HomeUtils';
import * as NewsUtils from '../news/NewsUtils';
import { PageHistoryController } from './PageHistoryController';

it('drives a page only while it is mounted', () => {
  const { pageCtrl } = HomeUtils;
  const page = { onTabItemPress: vi.fn() };
  pageCtrl.changeTab('new_good');
  pageCtrl.set(page);
  expect(pageCtrl.isExist()).toBe(true);
  pageCtrl.changeTab('discover');
  pageCtrl.unset();
  pageCtrl.changeTab('home');
  expect(page.onTabItemPress.mock.calls).toEqual([['discover']]);
  expect(pageCtrl.isExist()).toBe(false);
});

it('reaches the feed with a sort type and a refresh', () => {
  const page = { refresh: vi.fn(), onChangeType: vi.fn() };
  NewsUtils.pageCtrl.set(page);
  NewsUtils.pageCtrl.refresh();
  NewsUtils.pageCtrl.changeSortType(2);
  NewsUtils.pageCtrl.unset();
  expect([page.refresh.mock.calls, page.onChangeType.mock.calls]).toEqual([[[false]], [[2]]]);
});

it('knows which of the stacked pages is on top', () => {
  const history = new PageHistoryController();
  expect(history.isLast('a')).toBe(true);
  history.setRoute('a');
  history.setRoute('b');
  expect([history.isLast('a'), history.isLast('b')]).toEqual([false, true]);
  history.removeRoute();
  expect(history.isLast('a')).toBe(true);
});
