import type { ReactElement } from 'react';
import { TopView } from '@/components/overlay/TopView';
import type { StateKey } from '@/framework/store/stateKey';
import { Store } from '@/framework/store/Store';
import { removeWithPage } from './removeWithPage';
import { tipKeys } from './tipKeys';

/**
 * Shows a coach mark once per install. True when it was shown and closed, false when it had been seen before or was
 * removed with its page.
 * `afterClose` runs when it has closed.
 */
export const showTip = (
  key: StateKey<boolean>,
  draw: (close: () => void) => ReactElement,
  afterClose?: () => void,
): Promise<boolean> => {
  if (Store.get(key)) return Promise.resolve(false);
  return new Promise((resolve) => {
    const stop = removeWithPage(key, () => resolve(false));
    const close = (): void => {
      stop();
      tipKeys.tipOff(key);
      TopView.remove(key);
      afterClose?.();
      resolve(true);
    };
    TopView.set({ name: key, element: draw(close) });
  });
};
