import type { LoadedGoods } from '@/utils/item/LoadedGoods';
import { isValidVideo } from '@/utils/validators/Validators';
import type { VideoData } from './saveMedia';

/** What the top of the page shows. */
export const mediaOf = ({
  item_pic_url,
  item_pic_url_list,
  video_url = '',
  video_img = '',
  video_size = 0,
}: Partial<LoadedGoods>): { list: string[]; videoData?: VideoData } => ({
  list: item_pic_url_list?.length ? item_pic_url_list : item_pic_url ? [item_pic_url] : [],
  videoData: isValidVideo(video_url) ? { video_url, video_img, video_size } : undefined,
});
