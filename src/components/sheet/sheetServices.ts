import type { NewsPost } from '@/framework/api/records/post';
import type { Site } from '@/framework/api/records/site';
import type { SheetOutcome } from '@/platform/share/types';

export type ShareTarget = 'moments' | 'qq' | 'qqZone' | 'wechat' | 'weibo';

export interface ShareContent {
  title: string;
  text: string;
  icon?: string;
  link: string;
}

const isMissing = (): Promise<never> => Promise.reject(new Error('sheetServices: nothing was handed in'));

/** Functions of the services that the sheets need; set at start-up, because components must not import services. */
export const sheetServices = {
  /** Loads the site list into the Store. */
  updateSites: (): Promise<Site[]> => isMissing(),
  /** "unsure": the other app hasn't reported what has become of it. */
  share: (_target: ShareTarget, _content: ShareContent): Promise<SheetOutcome | 'unsure'> => isMissing(),
  downloadMultiImgs: (_pictures: readonly string[]): unknown => isMissing(),
  downloadVideo: (_video: { uri: string; size: NewsPost['video_size'] }): unknown => isMissing(),
};
