import * as Theme from '@/components/theme/Theme';
import { PLATFORM, type SharePlatform } from '@/utils/share/UMShare';
import type { ShareMark } from './ShareEntry';

const WECHAT = Theme.companions.in_stock;
const QQ = Theme.color_system_btn;

/** How other firms' apps are shown until their own logos are available. */
export const shareMarks = {
  wechat: { text: '微信', color: WECHAT },
  moments: { text: '圈', color: WECHAT },
  qq: { text: 'QQ', color: QQ },
  qqZone: { text: '空间', color: QQ },
  weibo: { text: '微博', color: Theme.color_theme_orange },
} satisfies Record<string, ShareMark>;

export type SocialTarget = keyof typeof shareMarks;

export const platformOf: Record<SocialTarget, SharePlatform> = {
  wechat: PLATFORM.UMSocialPlatformType_WechatSession,
  moments: PLATFORM.UMSocialPlatformType_WechatTimeLine,
  qq: PLATFORM.UMSocialPlatformType_QQ,
  qqZone: PLATFORM.UMSocialPlatformType_Qzone,
  weibo: PLATFORM.UMSocialPlatformType_Sina,
};

const titles: readonly (readonly [SocialTarget, string])[] = [
  ['wechat', '微信好友'],
  ['moments', '朋友圈'],
  ['qq', 'QQ'],
  ['qqZone', 'QQ空间'],
  ['weibo', '新浪微博'],
];

export interface ShareItem<Type extends string> {
  type: Type;
  title: string;
  mark: ShareMark;
  hasPoints?: boolean;
  isGrey?: boolean;
  disabled?: boolean;
}

/** The apps of other firms. Not all of them accept pictures. */
export const socialItems = (options: { hasPoints?: boolean; without?: SocialTarget } = {}): ShareItem<SocialTarget>[] =>
  titles
    .filter(([type]) => type !== options.without)
    .map(([type, title]) => ({ type, title, mark: shareMarks[type], hasPoints: options.hasPoints }));
