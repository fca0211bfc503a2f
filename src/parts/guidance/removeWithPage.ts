import { TopView } from '../../components/overlay/TopView';
import { Navigator } from '../../framework/navigation/Navigator';

const pageInSight = (): string | undefined => {
  const { stackNavigation } = Navigator;
  return stackNavigation.isReady() ? stackNavigation.getCurrentRoute()?.key : undefined;
};

/** Takes a mark away with the page that it explains: it counts as unseen then. Gives the step that ends the watch. */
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
