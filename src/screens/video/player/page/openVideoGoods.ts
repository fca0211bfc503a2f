import type { VideoGoods } from '@/framework/api/records/video';
import { openGoods } from '@/parts/goods/openGoods';
import { video as recordAction } from '@/utils/actionRecord/ActionRecord';

/** Opens the goods page, which first shows what is known from the video. */
export const openVideoGoods = (video: VideoGoods, event: 'video_detail' | 'video_take'): void => {
  void recordAction(video.gid, video.sid, event);
  openGoods(video);
};
