import { TabBarIcon } from '../../../components/tabbar/TabBarIcon';
import { TabBarLabel } from '../../../components/tabbar/TabBarLabel';
import type { TabName } from '../../store/stateKeys';
import { planned } from '../planned';

/** A tab whose screen isn't built yet. */
export const plannedTab = (name: string, type: TabName) =>
  Object.assign(planned(name).screen, {
    planned: name,
    navigationOptions: {
      tabBarLabel: ({ focused }: { focused: boolean }) => TabBarLabel(focused, type),
      tabBarIcon: ({ focused }: { focused: boolean }) => TabBarIcon(focused, type, true),
    },
  });
