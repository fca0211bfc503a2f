import { appKeys } from './keys/app';
import { circleKeys } from './keys/circle';
import { factoryKeys } from './keys/factory';
import { goodsKeys } from './keys/goods';
import { legacyOrderKeys } from './keys/legacyOrder';
import { liveKeys } from './keys/live';
import { messageKeys } from './keys/message';
import { orderKeys } from './keys/order';
import { searchKeys } from './keys/search';
import { sellerKeys } from './keys/seller';
import { shopKeys } from './keys/shop';
import { siteKeys } from './keys/site';
import { userKeys } from './keys/user';
import { videoKeys } from './keys/video';

export type { TabName } from './keys/app';

/**
 * All paths of the state tree, with the types of their values; each area has a file of its own in `keys/`. The paths
 * are part of the stored format: don't change their spelling. A path whose type is still `unknown` gets it with the
 * first screen that uses it.
 */
export const STATEKEYS = {
  ...appKeys,
  ...siteKeys,
  ...userKeys,
  ...goodsKeys,
  ...shopKeys,
  ...searchKeys,
  ...orderKeys,
  ...legacyOrderKeys,
  ...factoryKeys,
  ...messageKeys,
  ...sellerKeys,
  ...circleKeys,
  ...videoKeys,
  ...liveKeys,
};
