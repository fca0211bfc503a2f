import type { RefObject } from 'react';
import type { View } from 'react-native';
import { isModalOpen } from '@/components/overlay/ModalWrapper';
import { TopView } from '@/components/overlay/TopView';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { measureOnScreen, type ScreenRect } from '@/components/base/measureOnScreen';
import { tipKeys } from '@/parts/guidance/tipKeys';

const isOnTop = (routeKey: string): boolean =>
  Navigator.getNavigationState().routes?.at(-1)?.key === routeKey && !isModalOpen();

/** How long the button must not move before the tip is shown, in milliseconds: pictures above it may still load. */
const STILL_TIME = 300;
const MAX_WAIT = 3000;

const waitUntilStill = async (icon: RefObject<View | null>): Promise<ScreenRect | undefined> => {
  let last: ScreenRect | undefined;
  for (let waited = 0; waited < MAX_WAIT; waited += STILL_TIME) {
    const view = icon.current;
    if (!view) return undefined;
    const position = await new Promise<ScreenRect>((resolve) => measureOnScreen(view, resolve));
    if (position.top === last?.top) return position;
    last = position;
    await new Promise((resolve) => setTimeout(resolve, STILL_TIME));
  }
  return undefined;
};

/** Whether the button is still visible: the user may have scrolled. */
const isInSight = ({ top }: ScreenRect): boolean => top > Theme.TOP_OFFSET + 40 && top < Theme.SCREEN_HEIGHT - 100;

/** Points once to the share button. */
export const showShareTip = async (
  routeKey: string,
  icon: RefObject<View | null>,
  stopVideo: () => void,
): Promise<void> => {
  if (Store.get(tipKeys.itemShare)) return;
  try {
    const { checkItemShareNoti } = await import('@/parts/guidance/placedTips');
    await Navigator.checkTransition();
    const position = await waitUntilStill(icon);
    if (position && isInSight(position) && isOnTop(routeKey)) checkItemShareNoti(position, stopVideo);
  } catch (error) {
    console.log('分享提示未显示', error);
  }
};

/** A tip that wasn't closed is shown again on the next goods page. */
export const hideShareTip = (): void => {
  if (!Store.get(tipKeys.itemShare)) TopView.remove(tipKeys.itemShare);
};
