import { Channel } from '@/framework/config/enums/shareLog';
import type { GoodsShareKind } from '@/framework/api/records/sharedGoods';
import type { SocialTarget } from '../socialTargets';

interface GoodsTarget {
  /** The name in "分享至…". */
  name: string;
  social: SocialTarget;
  channel: Channel;
}

/** The properties of each way to share a goods. Two of them are only in the upload sheet. */
export const goodsTargets: Record<GoodsShareKind, GoodsTarget> = {
  share_wechat_circle: { name: '朋友圈', social: 'moments', channel: Channel.friendCircle },
  share_wechat_friend: { name: '微信好友', social: 'wechat', channel: Channel.wechat },
  share_qq: { name: 'QQ', social: 'qq', channel: Channel.qq },
  share_qq_zone: { name: 'QQ空间', social: 'qqZone', channel: Channel.qzone },
  upload_wechat: { name: '微信好友', social: 'wechat', channel: Channel.wechat },
  upload_qq: { name: 'QQ', social: 'qq', channel: Channel.qq },
};
