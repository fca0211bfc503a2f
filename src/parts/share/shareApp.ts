import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { copyText } from '@/utils/common/copyText';
import { siteAddress } from '@/utils/links/platformSites';
import { shareAndTell } from './shareAndTell';
import { chooseShare } from './SharePanel';
import { socialItems } from './socialTargets';
import { copyItem } from './shareActions';

/** Shares the app's download page. */
export const shareApp = async (): Promise<void> => {
  const link = Store.get(STATEKEYS.COMMON_URL)?.app_download?.url || siteAddress('downloadHost');
  const chosen = await chooseShare([[copyItem, ...socialItems()]]);
  if (!chosen) return undefined;
  if (chosen === 'copy') return copyText(link);
  const title = '汇集全国网批货源专业平台，找货源上Tavo网';
  const text = '全国服装批发市场的档口货源，一件起批，支持代发和一键上传';
  await shareAndTell(chosen, { title, text, link });
  return undefined;
};
