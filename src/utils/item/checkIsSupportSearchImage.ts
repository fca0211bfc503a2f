import { ESite, ESiteMap } from '@/framework/config/enums/sites';
import { isInAppConfig } from '@/framework/config/isInAppConfig';

export interface ImageSearchSupport {
  support: boolean;
  message: string;
}

/** The image search can be switched off for stalls and whole sites. Some channels never have it for Hangzhou. */
export const checkIsSupportSearchImage = (
  { zdid, sid }: { zdid?: number; sid?: number },
  isWithoutHangzhou = false,
): ImageSearchSupport => {
  if (isWithoutHangzhou && zdid === ESite.HZ) return { support: false, message: '杭州站暂不支持图搜' };
  if (isInAppConfig('shopCloseImgSearch', sid)) return { support: false, message: '当前店铺图搜已关闭' };
  if (isInAppConfig('siteCloseImgSearch', zdid)) {
    return { support: false, message: `${ESiteMap.get(zdid ?? 0) ?? '当前站点'}商品暂不支持图搜` };
  }
  return { support: true, message: '' };
};
