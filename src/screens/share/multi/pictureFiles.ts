import { modalAlert } from '@/components/overlay/modalAlert';
import type { Page } from '@/framework/navigation/Page';
import { album } from '@/platform/album';
import { processPictures } from '@/utils/image/savePictures';

interface Failed {
  count: number;
  /** The number of downloaded pictures. */
  loaded: number;
  reason: string;
}

type Answer = 'retry' | 'go on' | 'give up';

const promptRetry = ({ count, loaded, reason }: Failed): Promise<Answer> =>
  new Promise((resolve) =>
    modalAlert(
      '',
      reason || `${count}张图片没有加载出来`,
      [
        { text: '取消' },
        { text: '重试', onPress: () => resolve('retry') },
        loaded > 0 && { text: `分享其余${loaded}张`, onPress: () => resolve('go on') },
      ],
      undefined,
      () => resolve('give up'),
    ),
  );

/**
 * Downloads pictures in their order, because other apps accept only files. The user chooses whether failed ones are
 * retried or left out; undefined when they cancel.
 */
export const fetchPictureFiles = async (
  urls: readonly string[],
  page: Page,
  onProgress: (done: number) => void,
): Promise<string[] | undefined> => {
  const files = new Map<string, string>();
  const fetchOne = async (url: string): Promise<void> => void files.set(url, await album.download(url, 'jpg'));
  for (let missing = urls; missing.length > 0;) {
    const { failed, reason } = await processPictures(missing, fetchOne, () => onProgress(files.size));
    const answer =
      failed.length > 0 &&
      page.isInSight() &&
      (await promptRetry({ count: failed.length, loaded: files.size, reason }));
    if (answer === 'give up') {
      files.forEach(album.deleteLater);
      return undefined;
    }
    missing = answer === 'retry' ? failed : [];
  }
  return urls.flatMap((url) => files.get(url) ?? []);
};
