import ticon from '../../../assets/fonts/ticon.ttf';
import { loadFont } from '../../platform/font';

export const ICON_FONT = 'ticon';

let loading: Promise<void> | undefined;

/** Start-up waits for this before it uncovers the first screen. An icon font that fails to load keeps nobody out. */
export const loadIconFont = (): Promise<void> => {
  loading ??= loadFont(ICON_FONT, ticon).catch((error: unknown) => {
    loading = undefined;
    console.log('图标字体加载失败', error);
  });
  return loading;
};
