import type { LoadedGoods } from '../../../../utils/item/LoadedGoods';
import { isValidVideo } from '../../../../utils/validators/Validators';
import type { VideoData } from './saveMedia';

/** What the top of the page shows; the tapped card's picture stands in until the goods are there. */
export const mediaOf = (
  { item_pic_url_list, video_url = '', video_img = '', video_size = 0 }: Partial<LoadedGoods>,
  itemImg?: string,
): { list: string[]; videoData?: VideoData } => ({
  list: item_pic_url_list?.length ? item_pic_url_list : itemImg ? [itemImg] : [],
  videoData: isValidVideo(video_url) ? { video_url, video_img, video_size } : undefined,
});
