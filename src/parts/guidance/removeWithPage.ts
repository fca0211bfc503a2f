import { TopView } from '@/components/overlay/TopView';
import { Navigator } from '@/framework/navigation/Navigator';

const pageInSight = (): string | undefined => {
  const { stackNavigation } = Navigator;
  return stackNavigation.isReady() ? stackNavigation.getCurrentRoute()?.key : undefined;
};

/** Removes a coach mark when its page is left; it then counts as unseen. Returns the function that stops watching. */
export const removeWithPage = (name: string, onLeft?: () => void): (() => void) => {
  const page = pageInSight();
  const stop = Navigator.stackNavigation.addListener('state', () => {
    if (pageInSight() === page) return;
    stop();
    TopView.remove(name);
    onLeft?.();
  });
  return stop;
};
