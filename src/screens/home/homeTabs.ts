import type { HomeTab } from '@/utils/home/pageCtrl';

/** The tabs in the head of the Home tab. */
export const HomeTabs = { HOME: 'home', NEW_GOOD: 'new_good', DISCOVER: 'discover' } as const satisfies Record<
  string,
  HomeTab
>;

const HomeTabsName = { HOME: '首页', NEW_GOOD: '新品', DISCOVER: '发现' } as const;

/** In display order, which is also that of the pages. */
export const tabList: readonly { type: HomeTab; name: string }[] = [
  { type: HomeTabs.HOME, name: HomeTabsName.HOME },
  { type: HomeTabs.NEW_GOOD, name: HomeTabsName.NEW_GOOD },
  { type: HomeTabs.DISCOVER, name: HomeTabsName.DISCOVER },
];
