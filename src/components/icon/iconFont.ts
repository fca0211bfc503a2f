import ticon from '../../../assets/fonts/ticon.ttf';
import { loadFont } from '@/platform/font';

export const ICON_FONT = 'ticon';

let loading: Promise<void> | undefined;

/** The app waits for this before it shows the first screen. If the font fails to load, it continues without. */
export const loadIconFont = (): Promise<void> => {
  loading ??= loadFont(ICON_FONT, ticon).catch((error: unknown) => {
    loading = undefined;
    console.log('图标字体加载失败', error);
  });
  return loading;
};
