import { fullAddress } from '../../components/image/fullAddress';
import { showAction } from '../../components/overlay/showAction';
import { Toast } from '../../components/overlay/Toast';
import { album } from '../../platform/album';
import { requsetPermissionForStorage } from '../permissions/applyForPermission';

/** True: saved. False: failed. Nothing: the permission was refused. */
export type SaveResult = boolean | undefined;

const BATCH = 5;
const LONGEST_WAIT = 20;

const sliceArray = <Item>(list: readonly Item[], size: number): Item[][] =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, index) => list.slice(index * size, (index + 1) * size));

/** Nothing when it is saved, else what to say. */
const save = async (url: string): Promise<string | undefined> => {
  let file: string;
  try {
    file = await album.download(fullAddress(url), 'jpg');
  } catch (error) {
    console.log('图片下载失败', url, error);
    return '图片下载失败';
  }
  try {
    await album.keep(file);
    return undefined;
  } catch (error) {
    console.log('图片保存失败', url, error);
    return '保存失败, 请重试';
  }
};

const saveImageToLocal = async (url: string, silent = false): Promise<SaveResult> => {
  if (!(await requsetPermissionForStorage())) return undefined;
  if (!silent) Toast.loading('正在保存图片', LONGEST_WAIT);
  const failure = await save(url);
  if (!silent) {
    if (failure) Toast.fail(failure);
    else Toast.success('保存成功');
  }
  return !failure;
};

const tellResult = (saved: number, count: number): void => {
  if (saved === count) Toast.success('图片下载成功');
  else if (saved === 0) Toast.fail('图片下载失败');
  else Toast.info('部分图片下载失败');
};

const saveMultiImgs = async (urls: readonly string[], silent = false): Promise<SaveResult> => {
  if (!(await requsetPermissionForStorage())) return undefined;
  if (!silent) Toast.loading('正在保存图片', LONGEST_WAIT);
  let saved = 0;
  for (const batch of sliceArray(urls, BATCH)) {
    const failures = await Promise.all(batch.map(save));
    saved += failures.filter((failure) => !failure).length;
  }
  if (!silent) tellResult(saved, urls.length);
  return saved === urls.length;
};

/** Saves pictures of the platform into the phone's album. */
export const ImageDownloader = { handleImgUrl: fullAddress, saveImageToLocal, saveMultiImgs };

const askToSave = (run: () => Promise<void>): void =>
  showAction('', '', [{ text: '保存图片到相册', onPress: () => void run() }]);

export const downloadImage = (url: string): void =>
  askToSave(async () => {
    await saveImageToLocal(url);
  });

export const downloadMultiImgs = (urls: readonly string[], callback?: (result: SaveResult) => void): void =>
  askToSave(async () => callback?.(await saveMultiImgs(urls)));
