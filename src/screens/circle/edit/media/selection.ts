import { Toast } from '@/components/overlay/Toast';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

/*
 * What goes into the post: up to nine pictures, or one video. It lies in the Store because the editor and its viewer both
 * choose. Uploaded media is stored by its address, a picture of the phone by its local one.
 */

export const MAX_SELECTED = 9;

export type Media = 'image' | 'video';

const keys = {
  image: STATEKEYS.NEWS_POST_NEWS_SELECTED_IMAGE,
  video: STATEKEYS.NEWS_POST_NEWS_SELECTED_VIDEO,
} as const;

const limits = { image: MAX_SELECTED, video: 1 } as const;
const otherMedia = { image: 'video', video: 'image' } as const;

export const getSelected = (media: Media): readonly string[] => Store.get(keys[media]) || [];

export const select = (media: Media, chosen: readonly string[]): void => Store.update(keys[media], [...chosen]);

export const clearSelection = (): void => {
  select('image', []);
  select('video', []);
};

/** The number that a picture bears, as text; empty when it isn't chosen. */
export const getOrderKey = (chosen: readonly string[], one: string): string => String(chosen.indexOf(one) + 1 || '');

export const isFull = (media: Media): boolean => getSelected(media).length >= limits[media];

/** Selects an item at the end or at an index, or deselects it. Does nothing when the selection is full. */
export const toggle = (media: Media, one: string, showsHint = true, index?: number): void => {
  const chosen = getSelected(media);
  if (getSelected(otherMedia[media]).length > 0) {
    if (showsHint) Toast.info('只能选择图片或者视频', 1);
  } else if (chosen.includes(one)) {
    select(
      media,
      chosen.filter((url) => url !== one),
    );
  } else if (!isFull(media)) select(media, chosen.toSpliced(index ?? chosen.length, 0, one));
};

/** For an item that no longer exists. */
export const deselect = (media: Media, one: string): void => {
  if (getSelected(media).includes(one)) toggle(media, one, false);
};
