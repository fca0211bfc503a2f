import type { FirstCate } from '@/framework/api/records/favouriteCate';
import { stateKey } from '../stateKey';

export const videoKeys = {
  VIDEO_PLAY_NEXT_AUTO: stateKey<boolean>('video.play_next_auto'),
  /** The user has agreed to play videos on mobile data, until the app is closed. */
  VIDEO_PLAY_WITHOUT_WIFI: stateKey<boolean>('video.play_without_wifi'),
  VIDEO_FILTER_CATEGORY_SELECTED: stateKey<FirstCate>('video.filter_category.selected'),
};
