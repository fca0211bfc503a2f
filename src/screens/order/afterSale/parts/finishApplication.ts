import { Toast } from '../../../../components/overlay/Toast';
import { changes } from '../../../../framework/events/changes';
import { Navigator } from '../../../../framework/navigation/Navigator';
import type { Page } from '../../../../framework/navigation/Page';
import type { RouteName } from '../../../../framework/navigation/routeNames';

/**
 * Closes an application's confirmation and the choice of goods beneath it. False if the buyer has left it meanwhile:
 * then nothing more may open.
 */
export const closeConfirmation = async (confirmation: Page): Promise<boolean> => {
  const { routes = [] } = Navigator.getNavigationState();
  const isHere = confirmation.back(routes.at(-3)?.name as RouteName | undefined);
  if (isHere) await Navigator.checkTransition();
  return isHere;
};

/** Closes the confirmation of an application that was sent, and goes on with `next` if the buyer is still there. */
export const finishApplication = async (confirmation: Page, orderId: string, next: () => unknown): Promise<void> => {
  const isHere = await closeConfirmation(confirmation);
  changes.emit('orders', [orderId]);
  if (isHere) await next();
  else Toast.success('申请已提交');
};
