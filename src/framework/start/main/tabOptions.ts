import { TabBarIcon } from '@/components/tabbar/TabBarIcon';
import { TabBarLabel } from '@/components/tabbar/TabBarLabel';
import type { TabName } from '@/framework/store/stateKeys';

/** The label and icon of a tab in the bar. */
export const tabOptions = (type: TabName) => ({
  tabBarLabel: ({ focused }: { focused: boolean }) => TabBarLabel(focused, type),
  tabBarIcon: ({ focused }: { focused: boolean }) => TabBarIcon(focused, type, true),
});
