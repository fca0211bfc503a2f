import { Toast } from '@/components/overlay/Toast';
import tool_applet from '@/components/vosk-img/tool_applet.png';
import tool_feedback from '@/components/vosk-img/tool_feedback.png';
import tool_help from '@/components/vosk-img/tool_help.png';
import tool_scan from '@/components/vosk-img/tool_scan.png';
import tool_share_app from '@/components/vosk-img/tool_share_app.png';
import tool_upload_setting from '@/components/vosk-img/tool_upload_setting.png';
import { Navigator } from '@/framework/navigation/Navigator';
import { currentPage } from '@/framework/navigation/Page';
import { deviceInfo } from '@/platform/device';
import { ANDROID, IOS } from '@/platform/permissions/names';
import { applyForPermission } from '@/utils/permissions/applyForPermission';
import { openFindStyleApplet } from '@/utils/wechat/applets';
import { openWithLogin } from '@/utils/user/openWithLogin';
import type { Tool } from '../tab/ToolGrid';

interface BuyerTool extends Tool {
  /** Opens a mini program; left out on iOS. */
  isApplet?: boolean;
}

const isIos = deviceInfo.os === 'ios';

const scan = async (): Promise<void> => {
  const page = currentPage();
  const camera = isIos ? IOS.CAMERA : ANDROID.CAMERA;
  if (await applyForPermission(camera, '扫码拿货需要获取相机访问权限')) page.to('ROUTES_QRCODE_SCAN');
  else Toast.info('获取权限失败');
};

const all: readonly BuyerTool[] = [
  {
    title: '分享APP',
    icon: tool_share_app,
    onPress: () => import('@/parts/share/shareApp').then((sharing) => sharing.shareApp()),
  },
  { title: '找款小程序', icon: tool_applet, isApplet: true, onPress: openFindStyleApplet },
  { title: '扫码拿货', icon: tool_scan, onPress: scan },
  {
    title: '上传设置',
    icon: tool_upload_setting,
    onPress: openWithLogin('ROUTES_USER_UPLOAD_SETTING'),
  },
  { title: '帮助中心', icon: tool_help, onPress: () => Navigator.to('ROUTES_HELP_CENTER', {}) },
  {
    title: '意见反馈',
    icon: tool_feedback,
    onPress: () => Navigator.to('ROUTES_HELP_CENTER', { nav: 'feedback' }),
  },
];

export const tools = all.filter(({ isApplet }) => !isApplet || !isIos);
