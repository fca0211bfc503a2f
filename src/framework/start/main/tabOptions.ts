import { TabBarIcon } from '../../../components/tabbar/TabBarIcon';
import { TabBarLabel } from '../../../components/tabbar/TabBarLabel';
import type { TabName } from '../../store/stateKeys';

/** How the bar shows a tab. */
export const tabOptions = (type: TabName) => ({
  tabBarLabel: ({ focused }: { focused: boolean }) => TabBarLabel(focused, type),
  tabBarIcon: ({ focused }: { focused: boolean }) => TabBarIcon(focused, type, true),
});
