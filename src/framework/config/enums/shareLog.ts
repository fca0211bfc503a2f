import type { ValueOf } from './ValueOf';

/**
 * The target of an upload or share: a shop platform, a social app, or the phone itself. These values are part of stored
 * records and links.
 */
export const Channel = {
  taobao: 101,
  alibaba: 102,
  pinduoduo: 103,
  jd: 104,
  mogu: 105,
  meilishuo: 106,
  shopee: 107,
  kuaishou: 108,
  douyin: 109,
  Lazada: 110,
  wd: 111,
  xiaohongshu: 112,
  taote: 113,
  wxsph: 114,
  tianmao: 115,
  weidian: 116,
  wxxsd: 117,
  wechat: 201,
  friendCircle: 202,
  qq: 203,
  qzone: 204,
  local: 301,
} as const;
export type Channel = ValueOf<typeof Channel>;

/** The channels' names, in the order in which they are listed. */
export const channelMap: ReadonlyMap<number, string> = new Map<Channel, string>([
  [Channel.taobao, '淘宝'],
  [Channel.alibaba, '阿里巴巴'],
  [Channel.pinduoduo, '拼多多'],
  [Channel.jd, '京东'],
  [Channel.mogu, '蘑菇街'],
  [Channel.meilishuo, '美丽说'],
  [Channel.shopee, '虾皮'],
  [Channel.kuaishou, '快手'],
  [Channel.douyin, '抖音'],
  [Channel.Lazada, 'Lazada'],
  [Channel.wd, '微信小店'],
  [Channel.xiaohongshu, '小红书'],
  [Channel.taote, '淘特'],
  [Channel.wxsph, '微信视频号'],
  [Channel.tianmao, '天猫'],
  [Channel.weidian, '微店'],
  [Channel.wxxsd, '微信小商店'],
  [Channel.wechat, '微信好友'],
  [Channel.friendCircle, '朋友圈'],
  [Channel.qq, 'QQ好友'],
  [Channel.qzone, 'QQ空间'],
  [Channel.local, '素材'],
]);

export const Type = { upload: 1, share: 2, download: 3 } as const;

/** The kind of material that was shared. */
export const Operate = {
  all: 1,
  multi: 2,
  splitJoint: 3,
  applet: 4,
  mainPicture: 5,
  clip: 6,
  detail: 7,
  highDefinitionImage: 8,
} as const;
export type Operate = ValueOf<typeof Operate>;

/** The present state of an uploaded goods. */
export const Status = { offshelf: 0, onshelf: 1 } as const;

export const statusMap: ReadonlyMap<number, string> = new Map([
  [Status.onshelf, '在售'],
  [Status.offshelf, '已下架'],
]);
