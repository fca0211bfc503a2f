import { updateModule } from '../../platform/update';
import * as Theme from '../theme/Theme';
import type { UpdateInfo } from './shouldUpdate';

/**
 * Where this phone takes new versions from: iPhones are told the address, Android's store knows the app by its name.
 */
export const openUpdatePage = ({ url = '' }: UpdateInfo): Promise<unknown> =>
  (Theme.isIOS ? updateModule.openUpdateURL(url) : updateModule.toAppStore()).catch((error: unknown) =>
    console.log('更新页打不开', error),
  );
