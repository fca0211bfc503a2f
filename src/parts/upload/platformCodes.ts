import { Channel } from '@/framework/config/enums/shareLog';
import { EMiaoShouPlatForm, ESuperBossPlatForm } from '@/framework/config/enums/uploadTools';

const superBoss: Partial<Record<number, ESuperBossPlatForm>> = {
  [Channel.taobao]: ESuperBossPlatForm.TB,
  [Channel.tianmao]: ESuperBossPlatForm.TM,
  [Channel.taote]: ESuperBossPlatForm.TT,
  [Channel.kuaishou]: ESuperBossPlatForm.KS,
  [Channel.pinduoduo]: ESuperBossPlatForm.PDDBJSH,
  [Channel.douyin]: ESuperBossPlatForm.DY,
  [Channel.wxxsd]: ESuperBossPlatForm.WXXSD,
  [Channel.weidian]: ESuperBossPlatForm.WD,
  [Channel.wxsph]: ESuperBossPlatForm.WXSPH,
};

const miaoShou: Partial<Record<number, EMiaoShouPlatForm>> = {
  [Channel.kuaishou]: EMiaoShouPlatForm.KS,
  [Channel.pinduoduo]: EMiaoShouPlatForm.PDD,
  [Channel.douyin]: EMiaoShouPlatForm.DY,
  [Channel.wxsph]: EMiaoShouPlatForm.WXSPH,
  [Channel.xiaohongshu]: EMiaoShouPlatForm.XHS,
};

/** The partner's code for a channel; undefined for channels that it doesn't support. */
export const getSuperBossPlatformByChannel = (channel: number | string): ESuperBossPlatForm | undefined =>
  superBoss[Number(channel)];
export const getMiaoShouPlatformByChannel = (channel: number | string): EMiaoShouPlatForm | undefined =>
  miaoShou[Number(channel)];
