import { Alert } from '../../../../components/overlay/Alert';
import { Toast } from '../../../../components/overlay/Toast';
import type { VideoExtendInfo } from '../../../../framework/api/records/post';
import { toRequestError } from '../../../../framework/api/toRequestError';
import { Store } from '../../../../framework/store/Store';
import { STATEKEYS } from '../../../../framework/store/stateKeys';
import { pickVideo, type PickedVideo } from '../../../../platform/photos';
import { videoFiles } from '../../../../platform/videoFiles';
import { validateVideo } from './videoRules';
import { uploadVideo } from './uploadVideo';
import { createProgress, UploadProgress } from './UploadProgress';

/** For a video whose size and duration can't be read. */
const UNKNOWN = { width: 1280, height: 720, duration: 0 };

const pick = async (): Promise<PickedVideo | undefined> => {
  try {
    return await pickVideo();
  } catch (error) {
    console.log('未取得视频', error);
    Toast.info('获取视频失败', 1.5);
    return undefined;
  }
};

/** A video costs a lot where data are paid for. */
const checkNetWork = (): Promise<boolean> =>
  new Promise((resolve) => {
    if (Store.get(STATEKEYS.IS_WIFI_NETWORK) === true) return resolve(true);
    return Alert.alert({
      title: '提示',
      message: '您正在使用非WIFI网络环境，上传将耗费较多流量，是否确定上传',
      cancelText: '关闭',
      confirmText: '确定上传',
      onCancel: () => resolve(false),
      onConfirm: () => resolve(true),
    });
  });

/** Lets the user choose a video of the phone and uploads it. Undefined after a failure, which a toast explains. */
export const uploadPickedVideo = async (signal: AbortSignal): Promise<VideoExtendInfo | undefined> => {
  const video = await pick();
  if (!video) return undefined;
  const info = await videoFiles.getInfo(video.uri).catch(() => UNKNOWN);
  const error = validateVideo({ size: video.size, duration: info.duration });
  if (error) {
    Toast.info(error, 1.5);
    return undefined;
  }
  if (!(await checkNetWork())) return undefined;
  const progress = createProgress();
  Toast.loading(<UploadProgress progress={progress} />, 0);
  try {
    const stored = await uploadVideo(video.uri, info, signal, progress.update);
    Toast.success('上传成功', 1.5);
    return stored;
  } catch (error) {
    console.log('视频未上传', error);
    Toast.info(toRequestError(error).msg || '上传失败', 1.5);
    return undefined;
  }
};
