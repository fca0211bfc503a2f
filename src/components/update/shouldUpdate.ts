import { getAppConfig } from '@/framework/config/appConfig';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { isVersionOOD } from './isVersionOOD';

/** An update announced in the remote configuration. */
export interface UpdateInfo {
  version: string;
  is_check?: boolean;
  confirm_message?: string;
  cancel_message?: string;
  url?: string;
  md5?: string;
  title?: string;
  desc?: string;
  currentVersion?: string;
}

/** The announced update when it is newer than the running app, else false. */
export const shouldUpdate = async (): Promise<UpdateInfo | false> => {
  const currentVersion = Store.get(STATEKEYS.APP_VERSION) ?? '';
  const { version, isCheck, confirmMessage, cancelMessage, url, md5, title, desc } = await getAppConfig();
  if (!version || !isVersionOOD(currentVersion, version)) return false;
  return {
    version,
    is_check: isCheck,
    confirm_message: confirmMessage,
    cancel_message: cancelMessage,
    url,
    md5,
    title,
    desc,
    currentVersion,
  };
};
