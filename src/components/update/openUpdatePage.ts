import { updateModule } from '../../platform/update';
import * as Theme from '../theme/Theme';
import type { UpdateInfo } from './shouldUpdate';

/**
 * Opens the page for updating the app: on iPhones at the given address, on Android in the store, which knows the app by
 * its name.
 */
export const openUpdatePage = ({ url = '' }: UpdateInfo): Promise<unknown> =>
  (Theme.isIOS ? updateModule.openUpdateURL(url) : updateModule.toAppStore()).catch((error: unknown) =>
    console.log('更新页打不开', error),
  );
