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
  ROUTES_LINK_QQ_WEBVIEW: web,
  ROUTES_VIDEO_PLAYER_WEBVIEW: { ...web, url: '/videos/tops.mp4' },
});
