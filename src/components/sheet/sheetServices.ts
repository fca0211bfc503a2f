import type { NewsPost } from '../../framework/api/records/post';
import type { Site } from '../../framework/api/records/site';

export interface PostShareContent {
  /** The share service's name for the target. */
  platform:
    | 'UMSocialPlatformType_QQ'
    | 'UMSocialPlatformType_Qzone'
    | 'UMSocialPlatformType_Sina'
    | 'UMSocialPlatformType_WechatSession'
    | 'UMSocialPlatformType_WechatTimeLine';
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
  /** Fails with code -1 when the user cancels. */
  share: (_content: PostShareContent): Promise<unknown> => isMissing(),
  downloadMultiImgs: (_pictures: readonly string[]): unknown => isMissing(),
  downloadVideo: (_video: { uri: string; size: NewsPost['video_size'] }): unknown => isMissing(),
};
