import { Toast } from '@/components/overlay/Toast';
import type { SharedGoods } from '@/framework/api/records/sharedGoods';
import { clipboard } from '@/platform/clipboard';
import { downloadMultiImgs } from '@/utils/image/ImageDownloader';
import { addGoodsSharelog, Channel, Operate, Type } from '@/utils/share/goodsShareLog';
import { downloadVideo } from '@/utils/video/downloadVideo';
import type { GoodsAction } from './GoodSharePanel';

const copy = async (text: string | undefined, what: string, missing: string): Promise<void> => {
  if (!text) return Toast.fail(missing);
  try {
    await clipboard.setText(text);
    Toast.info(`${what}已复制到剪切板`);
  } catch {
    Toast.fail(`复制${what}失败`);
  }
  return undefined;
};

const logSaved = (goods: SharedGoods, operate: Operate): void =>
  void addGoodsSharelog(Channel.local, Type.download, operate, goods);

const savePictures = (goods: SharedGoods): void => {
  const { item_pic_url_list: pictures = [] } = goods;
  if (pictures.length === 0) Toast.info('宝贝主图缺失');
  else downloadMultiImgs(pictures, (isSaved) => isSaved && logSaved(goods, Operate.mainPicture));
};

const saveVideo = (goods: SharedGoods): void =>
  void downloadVideo({
    uri: goods.video_url ?? '',
    size: goods.video_size,
    onSuccess: () => logSaved(goods, Operate.clip),
  });

/** Copies or downloads parts of a goods. */
export const goodsActions: Record<GoodsAction, (goods: SharedGoods) => unknown> = {
  copy: ({ goods_mobile_url }) => copy(goods_mobile_url, '宝贝链接', '该宝贝没有移动端网页地址'),
  copyTitle: ({ item_title }) => copy(item_title, '宝贝标题', '宝贝标题为空'),
  downloadImgs: savePictures,
  downVideo: saveVideo,
};
