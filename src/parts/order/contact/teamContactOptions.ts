import type { DaifaTeam } from '@/framework/api/records/team';

export type TeamContactType = 'service' | 'phone' | 'wangwang' | 'qq' | 'wechat';

/** The contact options that a dropship team offers, as the sheet lists them. */
export const teamContactOptions = (
  team: Partial<DaifaTeam>,
): { type: TeamContactType; name: string; value: string }[] => {
  const { cloudService, serviceName = '', mobile, wangwang, qq, wechat } = team;
  const options: [TeamContactType, string, string | undefined][] = [
    ['service', '客服', cloudService && (serviceName || '在线咨询')],
    ['phone', '电话', mobile],
    ['wangwang', '旺旺', wangwang],
    ['qq', 'QQ', qq],
    ['wechat', '微信', wechat && '二维码'],
  ];
  return options.flatMap(([type, name, value]) => (value ? { type, name, value } : []));
};
