import { Alert } from '@/components/overlay/Alert';
import { Toast } from '@/components/overlay/Toast';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { album } from '@/platform/album';
import { toastFailure } from '../common/toastFailure';
import { requsetPermissionForStorage } from '../permissions/applyForPermission';
import { showSavingProgress } from './SavingProgress';

export interface VideoDownload {
  uri: string;
  /** Megabytes. */
  size?: number;
  onStart?: () => void;
  /** From 0 to 1. */
  onProgress?: (part: number) => void;
  onSuccess?: () => void;
  onError?: (error: unknown) => void;
}

const save = async ({ uri, onStart, onProgress, onSuccess, onError }: VideoDownload): Promise<void> => {
  const { tell, close } = showSavingProgress();
  onStart?.();
  try {
    const file = await album.download(uri, 'mp4', (received) => {
      tell(received);
      onProgress?.(received);
    });
    await album.addAndDelete(file);
    close();
    Toast.info('视频已保存到本地相册', 2);
    onSuccess?.();
  } catch (error) {
    console.log('视频保存失败', error);
    close();
    toastFailure(error, '视频下载失败');
    onError?.(error);
  }
};

/** Saves a video into the phone's album, after a warning about its size on a mobile network. */
export const downloadVideo = async (video: VideoDownload): Promise<void> => {
  if (!(await requsetPermissionForStorage())) return Toast.fail('获取权限失败');
  const isCostly = Store.get(STATEKEYS.IS_WIFI_NETWORK) !== true && Boolean(video.size);
  Alert.alert({
    title: '保存视频到本地相册',
    message: isCostly ? `(当前处于非wifi网络，将消耗流量${video.size}Mb)` : '',
    cancelText: '取消',
    confirmText: '确定',
    onConfirm: () => void save(video),
  });
};
