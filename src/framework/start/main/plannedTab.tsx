import type { TabName } from '../../store/stateKeys';
import { planned } from '../planned';
import { tabOptions } from './tabOptions';

/** A tab whose screen isn't built yet. */
export const plannedTab = (name: string, type: TabName) =>
  Object.assign(planned(name).screen, { planned: name, navigationOptions: tabOptions(type) });
