/*
 * Downloads a goods' video or pictures to the phone and adds successful downloads to the share
 * log.
 */
import type { LoadedGoods } from '@/utils/item/LoadedGoods';
import { downloadMultiImgs } from '@/utils/image/ImageDownloader';
import { addGoodsSharelog, Channel, Operate, Type } from '@/utils/share/goodsShareLog';
import { downloadVideo } from '@/utils/video/downloadVideo';

export type VideoData = Pick<LoadedGoods, 'video_url' | 'video_img' | 'video_size'>;

/** With `goods`, the download is added to the share log that the stall sees. */
export const saveVideo = ({ video_url, video_size }: VideoData, goods?: Partial<LoadedGoods>): void =>
  void downloadVideo({
    uri: video_url,
    size: video_size,
    // Logged only after success; without `goods` the video is saved but nothing is logged.
    onSuccess: () => {
      if (goods) void addGoodsSharelog(Channel.local, Type.download, Operate.clip, goods);
    },
  });

export const savePictures = (urls: readonly string[], goods: Partial<LoadedGoods>): void => {
  // An empty list starts no download and leaves no entry in the log.
  if (urls.length === 0) return;
  downloadMultiImgs(urls, (isSaved) => {
    if (isSaved) void addGoodsSharelog(Channel.local, Type.download, Operate.mainPicture, goods);
  });
};
