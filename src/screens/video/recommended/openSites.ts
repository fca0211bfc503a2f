import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { currentSite } from '@/utils/market/currentSite';

/** The sites of the video feed. */
export const VIDEO_ZD_MAP: Readonly<Record<number, { zdid: number; zd_name: string; abbrev: string }>> =
  Object.fromEntries(
    (
      [
        [41, '汕头', 'st'],
        [42, '广州', 'gz'],
        [48, '潮汕', 'cs'],
        [52, '新塘', 'xt'],
        [43, '杭州', 'hz'],
        [55, '白沟', 'baigou'],
        [46, '株洲', 'zz'],
        [56, '葫芦岛', 'hld'],
        [44, '花都', 'huadu'],
        [54, '揭阳', 'jy'],
        [28, '成都', 'cd'],
        [595, '泉州', 'qz'],
        [596, '清河', 'qh'],
        [597, '天门', 'tm'],
        [598, '义乌', 'yw'],
      ] as const
    ).map(([zdid, zd_name, abbrev]) => [zdid, { zdid, zd_name, abbrev }]),
  );

const openSites = (): number[] => Store.get(STATEKEYS.DICTIONARY_VIDEO_OPEN_SITE) ?? [];

export const getVideoOpenSiteText = (): string =>
  openSites()
    .flatMap((zdid) => VIDEO_ZD_MAP[zdid] ?? [])
    .map(({ zd_name }) => `${zd_name}站`)
    .join('、');

/** Some sites have no videos yet. */
export const noVideosMessage = (): string | undefined =>
  openSites().length > 0 && !openSites().includes(currentSite()) ? `视频已在${getVideoOpenSiteText()}开通` : undefined;
