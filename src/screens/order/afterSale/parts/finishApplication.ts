import { Toast } from '../../../../components/overlay/Toast';
import { changes } from '../../../../framework/events/changes';
import { Navigator } from '../../../../framework/navigation/Navigator';
import { currentPage, type Page } from '../../../../framework/navigation/Page';
import type { RouteName } from '../../../../framework/navigation/routeNames';

/**
 * Closes an application's confirmation and the choice of goods beneath it. Resolves with the page below, unless the buyer
 * has left meanwhile: then nothing more may open.
 */
export const closeConfirmation = async (confirmation: Page): Promise<Page | undefined> => {
  // While another screen opens, the next one would open before this one has closed.
  if (Navigator.blocked) await Navigator.checkTransition();
  const { routes = [] } = Navigator.getNavigationState();
  if (!confirmation.back(routes.at(-3)?.name as RouteName | undefined)) return undefined;
  await Navigator.checkTransition();
  return currentPage();
};

/** Closes the confirmation of an application that was sent, and goes on with `next` if the buyer is still there. */
export const finishApplication = async (confirmation: Page, orderId: string, next: () => unknown): Promise<void> => {
  const below = await closeConfirmation(confirmation);
  changes.emit('orders', [orderId]);
  if (below) await next();
  else Toast.success('申请已提交');
};
