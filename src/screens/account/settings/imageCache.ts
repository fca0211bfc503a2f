import { Modal } from '@/components/overlay/Modal';
import { Toast } from '@/components/overlay/Toast';
import { Cacher } from '@/framework/persistence/Cacher';
import { settingStyles } from '@/parts/settings/settingStyles';
import { unusedCopies } from '@/utils/drafts/unusedCopies';

const MEGABYTE = 1024 * 1024;

/** In megabytes, with at most two decimals; 0 after a failure. */
export const measureCache = async (): Promise<number> => {
  try {
    const bytes = (await Cacher.getImageCacheSize()) + unusedCopies.getSize();
    return Number((bytes / MEGABYTE).toFixed(2));
  } catch (error) {
    console.log('图片缓存读取失败', error);
    return 0;
  }
};

const clearCache = async (onCleared: () => void): Promise<void> => {
  Toast.loading('清理中', 10);
  try {
    unusedCopies.discard();
    await Cacher.clearImageCache();
    Toast.info('清理成功', 1);
    onCleared();
  } catch (error) {
    console.log('图片缓存清理失败', error);
    Toast.hide();
  }
};

export const confirmClearCache = (onCleared: () => void): void =>
  Modal.alert('提示', '您确定要清除缓存吗?', [
    { text: '取消' },
    { text: '确定', style: settingStyles.confirmBtnText, onPress: () => void clearCache(onCleared) },
  ]);
