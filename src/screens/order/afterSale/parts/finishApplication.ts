import { changes } from '../../../../framework/events/changes';
import { Navigator } from '../../../../framework/navigation/Navigator';
import type { RouteName } from '../../../../framework/navigation/routeNames';

/**
 * Closes an application's confirmation and the choice of goods beneath it. False if the buyer has left it meanwhile:
 * then nothing more may open.
 */
export const closeConfirmation = async (confirmation: RouteName): Promise<boolean> => {
  const { routes = [] } = Navigator.getNavigationState();
  const isHere = routes.at(-1)?.name === confirmation;
  if (isHere) {
    Navigator.back(routes.at(-3)?.name as RouteName | undefined);
    await Navigator.checkTransition();
  }
  return isHere;
};

/** Closes the confirmation of an application that was sent, and goes on with `next` if the buyer is still there. */
export const finishApplication = async (
  confirmation: RouteName,
  orderId: string,
  next: () => unknown,
): Promise<void> => {
  const isHere = await closeConfirmation(confirmation);
  changes.emit('orders', [orderId]);
  if (isHere) await next();
};
