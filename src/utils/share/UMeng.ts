import { deviceInfo } from '@/platform/device';
import { ANDROID } from '@/platform/permissions/names';
import { applyForPermissions } from '../permissions/applyForPermission';
import { shareConfigs } from './shareConfigs';
import { setConfigs, share as shareAtOnce, type ShareContent } from './UMShare';

const STORAGE = [ANDROID.WRITE_EXTERNAL_STORAGE];

/** Registers the app with the share SDK. The keys come from the build's settings, whatever the environment. */
export const setCongfig = (_env?: string): void => setConfigs(shareConfigs);

/** Shares to another app. On Android that needs the storage permission; a refusal throws a plain text. */
export const share = async (
  content: ShareContent,
  skipPermission = false,
  tip = '分享图片或视频需要获取相册文件读写权限',
): Promise<string> => {
  const mayShare = deviceInfo.os === 'ios' || skipPermission || (await applyForPermissions(STORAGE, tip));
  // oxlint-disable-next-line typescript/only-throw-error
  if (!mayShare) throw '获取权限失败';
  return shareAtOnce(content);
};
