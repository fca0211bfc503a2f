import type { Account } from '../../../../sandbox/world/accounts';
import type { World } from '../../../../sandbox/world/World';
import { inOwnAddresses } from '../../../../sandbox/wire/ownAddresses';
import { answersFor } from '../answersFor';
import { accountOpenings } from './account';
import type { AreaOpenings, Finder } from './AreaOpenings';
import { goodsOpenings } from './goods';
import { orderOpenings } from './orders';
import { stallOpenings } from './stalls';
import { videoOpenings } from './videos';
import { walletOpenings } from './wallet';
import { webviewOpenings } from './webview';

/** With what each screen can be opened: real things of somebody in the sandbox. */
export const findOpenings = async (world: World, user: Account, address: string): Promise<AreaOpenings> => {
  const finder: Finder = { world, user, ask: answersFor(world, user) };
  const openings: AreaOpenings = {
    ROUTES_STORYBOOK: { group: 0 },
    ...accountOpenings(),
    ...webviewOpenings(),
    ...stallOpenings(),
    ...(await goodsOpenings(finder)),
    ...(await orderOpenings(finder)),
    ...(await walletOpenings(finder)),
    ROUTES_NEWS_EDIT_GOOD: { editModel: true, post_id: 1 },
    ...videoOpenings(),
  };
  return JSON.parse(inOwnAddresses(JSON.stringify(openings), `${address}/sandbox`)) as AreaOpenings;
};
