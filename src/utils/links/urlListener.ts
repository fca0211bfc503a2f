import { closeOverlays } from '@/components/overlay/closeOverlays';
import { Navigator } from '@/framework/navigation/Navigator';
import { incomingLinks } from '@/platform/links';
import { handler } from './handler';
import { parser } from './parser';

let stopListening: (() => void) | undefined;
let keptLink: string | undefined;

/** Its page would open under a menu, a sheet or a dialog. */
const open = async (url: string): Promise<void> => {
  if (!parser(url)) return;
  closeOverlays();
  // Some of them go back or further when they close.
  await Navigator.checkTransition();
  handler(url);
};

/** Opens the link that started the app, or a newer one that came while it started. */
export const handleAndroidLink = async (): Promise<void> => {
  try {
    const url = keptLink ?? (await incomingLinks.getLaunchLink());
    keptLink = undefined;
    if (url) await open(url);
  } catch (error) {
    console.log('启动链接读取失败', error);
  }
};

export const removeUrlListener = (): void => {
  stopListening?.();
  stopListening = undefined;
};

/** Keeps the newest link that other apps send, until `initUrlListener` opens it. */
export const keepNewestLink = (): void => {
  removeUrlListener();
  stopListening = incomingLinks.listen((url) => {
    keptLink = url;
  });
};

/** Opens the links that other apps send to this one. */
export const initUrlListener = (): void => {
  removeUrlListener();
  stopListening = incomingLinks.listen((url) => void open(url));
  void handleAndroidLink();
};
