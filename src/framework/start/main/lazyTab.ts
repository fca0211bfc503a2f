import type { TabName } from '@/framework/store/stateKeys';
import { lazyScreen } from '../lazyScreen';
import { tabOptions } from './tabOptions';

/** A tab whose code is loaded when it is first opened. Its label and icon are always available. */
export const lazyTab = (type: TabName, load: Parameters<typeof lazyScreen>[0]) =>
  Object.assign(lazyScreen(load), { navigationOptions: tabOptions(type) });
