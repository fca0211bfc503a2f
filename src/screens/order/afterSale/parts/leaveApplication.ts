import { changes } from '../../../../framework/events/changes';
import { Navigator } from '../../../../framework/navigation/Navigator';
import type { RouteName } from '../../../../framework/navigation/routeNames';

/**
 * Closes an application's confirmation with the choice of goods beneath it, and says whether it stood there. Somebody
 * who has left meanwhile isn't led any further.
 */
export const leaveConfirmation = async (confirmation: RouteName): Promise<boolean> => {
  const { routes = [] } = Navigator.getNavigationState();
  const isHere = routes.at(-1)?.name === confirmation;
  if (isHere) {
    Navigator.back(routes.at(-3)?.name as RouteName | undefined);
    await Navigator.checkTransition();
  }
  return isHere;
};

/** What comes of an application opens over its order. */
export const leaveApplication = async (
  confirmation: RouteName,
  orderId: string,
  next: () => unknown,
): Promise<void> => {
  const isHere = await leaveConfirmation(confirmation);
  changes.emit('orders', [orderId]);
  if (isHere) await next();
};
