import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { ToolGrid } from '../tab/ToolGrid';
import { functions } from './functions';

/** The owner's tools, with the number of open tasks. */
export const ShopFunctionMenu = () => {
  const counts = useStored(STATEKEYS.USER_COUNT);
  return <ToolGrid tools={functions.map(({ badge, ...tool }) => ({ ...tool, count: badge && counts?.[badge] }))} />;
};
