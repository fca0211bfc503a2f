import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { copyText } from '../../utils/common/copyText';
import { toastFailure } from '../../utils/common/toastFailure';
import { siteAddress } from '../../utils/links/platformSites';
import { shareTo, showOutcome } from './shareTo';
import { chooseShare } from './SharePanel';
import { socialItems } from './socialTargets';
import { copyItem } from './shareActions';

/** Shares the app's download page. */
export const shareApp = async (): Promise<void> => {
  const link = Store.get(STATEKEYS.COMMON_URL)?.app_download?.url || siteAddress('downloadHost');
  const chosen = await chooseShare([[copyItem, ...socialItems()]]);
  if (!chosen) return undefined;
  if (chosen === 'copy') return copyText(link);
  try {
    const title = '汇集全国网批货源专业平台，找货源上Tavo网';
    const text = '全国服装批发市场的档口货源，一件起批，支持代发和一键上传';
    showOutcome(await shareTo(chosen, { title, text, link }));
  } catch (error) {
    toastFailure(error, '分享失败, 请重试');
  }
  return undefined;
};
