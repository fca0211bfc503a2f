import type { VideoGoods } from '../../../../framework/api/records/video';
import { Navigator } from '../../../../framework/navigation/Navigator';
import { video as recordAction } from '../../../../utils/actionRecord/ActionRecord';

/** The goods' page begins with what the video's row knows. */
export const openFilmGoods = (film: VideoGoods, event: 'video_detail' | 'video_take'): void => {
  void recordAction(film.gid, film.sid, event);
  Navigator.to('ROUTES_ITEM_DETAIL', {
    id: film.gid,
    itemImg: film.item_pic_url,
    itemTitle: film.item_title,
    itemPrice: film.item_price_pifa,
    itemNo: film.item_no,
  });
};
