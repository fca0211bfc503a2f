import { updateModule } from '@/platform/update';
import { Toast } from '../overlay/Toast';
import * as Theme from '../theme/Theme';
import type { UpdateInfo } from './shouldUpdate';

/**
 * Opens the page for updating the app: on iPhones at the given address, on Android in the store, which knows the app by
 * its name.
 */
export const openUpdatePage = async ({ url = '' }: UpdateInfo): Promise<void> => {
  try {
    await (Theme.isIOS ? updateModule.openUpdateURL(url) : updateModule.toAppStore());
  } catch (error) {
    console.log('更新页打不开', error);
    Toast.info('打不开更新页面，请到应用商店更新', 3);
  }
};
