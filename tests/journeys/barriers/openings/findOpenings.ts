import type { Account } from '../../../../sandbox/world/accounts';
import type { World } from '../../../../sandbox/world/World';
import { inOwnAddresses } from '../../../../sandbox/wire/ownAddresses';
import type { RouteName } from '@/framework/navigation/routeNames';
import { circleRoutes } from '@/screens/circle/routes';
import { sellerRoutes } from '@/screens/seller/routes';
import { answersFor } from '../answersFor';
import { accountOpenings } from './account';
import type { AreaOpenings, Finder } from './AreaOpenings';
import { circleOpenings } from './circle';
import { goodsOpenings } from './goods';
import { liveOpenings } from './live';
import { legacyOrderOpenings } from './legacyOrders';
import { orderOpenings } from './orders';
import { ownGoodsOpenings } from './ownGoods';
import { pointsOpenings } from './points';
import { sellerOpenings } from './seller';
import { stallOpenings } from './stalls';
import { videoOpenings } from './videos';
import { walletOpenings } from './wallet';
import { webviewOpenings } from './webview';

/** What only the owner of a stall opens. */
const ownersScreens = { ...sellerRoutes, ...circleRoutes };

type OwnersScreen = keyof typeof ownersScreens;
type BuyersScreen = Exclude<RouteName, OwnersScreen>;

export type Role = 'buyer' | 'owner';

export const roleFor = (name: RouteName): Role => (name in ownersScreens ? 'owner' : 'buyer');

const finders = {
  buyer: async (finder: Finder): Promise<AreaOpenings<BuyersScreen>> => ({
    ROUTES_STORYBOOK: { group: 0 },
    ...accountOpenings(),
    ...webviewOpenings(),
    ...(await stallOpenings(finder)),
    ...(await goodsOpenings(finder)),
    ...(await orderOpenings(finder)),
    ...(await legacyOrderOpenings(finder)),
    ...(await walletOpenings(finder)),
    ...videoOpenings(),
    ...(await liveOpenings(finder)),
  }),
  owner: async (finder: Finder): Promise<AreaOpenings<OwnersScreen>> => ({
    ...circleOpenings(finder.world, finder.user),
    ...(await ownGoodsOpenings(finder)),
    ...pointsOpenings(),
    ...sellerOpenings(),
  }),
};

/** With what each screen can be opened: real things of somebody in the sandbox. */
export const findOpenings = async (
  role: Role,
  world: World,
  user: Account,
  address: string,
): Promise<Partial<AreaOpenings>> => {
  const openings = await finders[role]({ world, user, ask: answersFor(world, user) });
  return JSON.parse(inOwnAddresses(JSON.stringify(openings), `${address}/sandbox`)) as Partial<AreaOpenings>;
};
