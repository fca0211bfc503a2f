import { settings } from '@/framework/config/settings';
import type { WechatImage, WechatMiniProgram, WechatWebpage } from '@/platform/wechat/types';
import { WechatLib } from '../outsideFirms';
import { resolveOnReturn } from './resolveOnReturn';

export { BUYER_SHOW_APPLET_ID, FIND_STYLE_APPLET_ID, openBuyerShowApplet, openFindStyleApplet } from './applets';
export { auth } from './auth';

export const WECHAT_APP_ID = settings.wechatAppId;

export const isAppInstalled = () => WechatLib.isInstalled();

// A share has succeeded when `errCode` is 0 or absent and there is a `type`.
export const shareImage = (image: WechatImage) => resolveOnReturn(WechatLib.shareImage(image));
export const shareLocalImage = (image: WechatImage) => resolveOnReturn(WechatLib.shareLocalImage(image));
export const shareMiniProgram = (card: WechatMiniProgram) => resolveOnReturn(WechatLib.shareMiniProgram(card));
export const shareWebpage = (page: WechatWebpage) => resolveOnReturn(WechatLib.shareWebpage(page));
