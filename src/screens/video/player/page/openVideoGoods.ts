import type { VideoGoods } from '../../../../framework/api/records/video';
import { Navigator } from '../../../../framework/navigation/Navigator';
import { video as recordAction } from '../../../../utils/actionRecord/ActionRecord';

/** Opens the goods page, which first shows what is known from the video. */
export const openVideoGoods = (video: VideoGoods, event: 'video_detail' | 'video_take'): void => {
  void recordAction(video.gid, video.sid, event);
  Navigator.to('ROUTES_ITEM_DETAIL', {
    id: video.gid,
    itemImg: video.item_pic_url,
    itemTitle: video.item_title,
    itemPrice: video.item_price_pifa,
    itemNo: video.item_no,
  });
};
