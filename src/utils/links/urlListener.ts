import { incomingLinks } from '../../platform/links';
import { handler } from './handler';

let stopListening: (() => void) | undefined;

/** Opens the link that started the app. */
export const handleAndroidLink = async (): Promise<void> => {
  try {
    const url = await incomingLinks.getLaunchLink();
    if (url) handler(url);
  } catch (error) {
    console.log('启动链接读取失败', error);
  }
};

export const removeUrlListener = (): void => {
  stopListening?.();
  stopListening = undefined;
};

/** Opens the links that other apps send to this one. */
export const initUrlListener = (): void => {
  removeUrlListener();
  stopListening = incomingLinks.listen(handler);
  void handleAndroidLink();
};
