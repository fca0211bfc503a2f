import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import type { PickedImage } from './PickedImage';

/** Stores what the results of an image search show of the picture. */
export const storeImageInfo = ({ path, width, height }: PickedImage): void => {
  Store.update(STATEKEYS.STU_SEARCH_GOODS_IMAGE_PATH, path);
  Store.update(STATEKEYS.STU_SEARCH_GOODS_IMAGE_INFO, { width, height });
};
