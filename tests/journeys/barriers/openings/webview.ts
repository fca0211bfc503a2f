import type { webviewRoutes } from '@/screens/webview/routes';
import type { AreaOpenings } from './AreaOpenings';

const web = { url: '/pages/wap/faq/index', title: '帮助中心' };

export const webviewOpenings = (): AreaOpenings<keyof typeof webviewRoutes> => ({
  ROUTES_TRANSPORT_WEBVIEW: web,
  ROUTES_VOSK_WEBVIEW: web,
  ROUTES_COMMON_WEBVIEW: web,
  ROUTES_CHAT_WEBVIEW: web,
  ROUTES_PUHUO_LOGS_WEBVIEW: web,
  ROUTES_ONEKEY_WEBVIEW: web,
  // It closes by itself 3 seconds after a page has told its address, which a picture doesn't.
  ROUTES_LINK_QQ_WEBVIEW: { url: '/pictures/marks/QQ/1677FF.jpg' },
  ROUTES_VIDEO_PLAYER_WEBVIEW: { ...web, url: '/videos/tops.mp4' },
});
