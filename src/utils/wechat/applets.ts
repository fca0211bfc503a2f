import { Toast } from '@/components/overlay/Toast';
import { settings } from '@/framework/config/settings';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { WechatLib } from '../outsideFirms';

export const FIND_STYLE_APPLET_ID = settings.findStyleApplet;
export const BUYER_SHOW_APPLET_ID = settings.buyerShowApplet;

const openApplet = async (userName: string, onOpened?: () => void): Promise<void> => {
  if (!(await WechatLib.isInstalled())) return Toast.fail('请安装微信', 1);
  WechatLib.launchMiniProgram({ userName }).then(onOpened, () => Toast.fail('打开失败', 1));
  return undefined;
};

/** Opens the mini program that finds goods by picture. */
export const openFindStyleApplet = (): Promise<void> =>
  openApplet(FIND_STYLE_APPLET_ID, () => Store.update(STATEKEYS.TEMP_APPLET_NOTICE, { opened: true }));

/** Opens the mini program with buyers' pictures. */
export const openBuyerShowApplet = (): Promise<void> => openApplet(BUYER_SHOW_APPLET_ID);
