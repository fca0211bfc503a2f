import { Linking } from 'react-native';
import { Toast } from '../../components/overlay/Toast';
import type { AppLink } from '../../framework/api/records/dictionary';

/**
 * Opens another app. It isn't asked for first: newer phones say of every app that wasn't named in the build that it
 * isn't there.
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
