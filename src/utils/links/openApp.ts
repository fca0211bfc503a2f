import { Linking } from 'react-native';
import { Toast } from '@/components/overlay/Toast';
import type { AppLink } from '@/framework/api/records/dictionary';

/**
 * Opens another app. Doesn't check first whether it is installed: newer phones say no for every app that isn't listed
 * in the build.
 */
export const openApp = async (link?: Partial<AppLink>): Promise<void> => {
  if (!link?.url) {
    Toast.info(`打开${link?.name ?? ''}失败`, 1);
    return;
  }
  try {
    await Linking.openURL(link.url);
  } catch (error) {
    console.log('应用未打开', link.url, error);
    Toast.info(`请先安装${link.name}`, 1);
  }
};
