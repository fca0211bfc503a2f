import icon_share_download from '@/components/vosk-img/icon_share_download.png';
import type { VideoGoods } from '@/framework/api/records/video';
import { video as recordVideo } from '@/utils/actionRecord/ActionRecord';
import { downloadVideo } from '@/utils/video/downloadVideo';
import { shareAndTell } from './shareAndTell';
import { isDone } from './shareTo';
import { chooseShare } from './SharePanel';
import { socialItems, type SocialTarget } from './socialTargets';

type Shared = Pick<
  VideoGoods,
  'gid' | 'sid' | 'goods_mobile_url' | 'item_title' | 'item_pic_url' | 'video_url' | 'video_size'
>;

/** The names of the targets in the log of video actions. */
const logNames = {
  wechat: 'wechat',
  moments: 'weChatAlbum',
  qq: 'qq',
  qqZone: 'qzone',
  weibo: 'weibo',
} satisfies Record<SocialTarget, string>;

const save = { type: 'save', title: '下载视频', mark: { image: icon_share_download } } as const;

/** Shares the goods of a video, or saves the video. `onShared` is called after each successful share. */
export const shareVideo = async (goods: Shared, onShared?: () => void): Promise<void> => {
  const { gid, sid, goods_mobile_url: link, item_title: title, item_pic_url: icon, video_url, video_size } = goods;
  const chosen = await chooseShare([[...socialItems({ without: 'weibo' }), { ...save, disabled: !video_url }]]);
  if (!chosen) return undefined;
  if (chosen === 'save') return downloadVideo({ uri: video_url, size: video_size });
  if (!isDone(await shareAndTell(chosen, { title, text: title, link, icon }))) return undefined;
  onShared?.();
  void recordVideo(gid, sid, 'video_share', logNames[chosen]);
  return undefined;
};
