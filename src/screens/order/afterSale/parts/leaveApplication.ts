import { changes } from '../../../../framework/events/changes';
import { Navigator } from '../../../../framework/navigation/Navigator';
import type { RouteName } from '../../../../framework/navigation/routeNames';

/**
 * Closes an application's confirmation with the choice of goods beneath it, so that what comes of it opens over the
 * order. Somebody who has left meanwhile isn't fetched back.
 */
export const leaveApplication = async (
  confirmation: RouteName,
  orderId: string,
  next: () => unknown,
): Promise<void> => {
  const { routes = [] } = Navigator.getNavigationState();
  const isHere = routes.at(-1)?.name === confirmation;
  if (isHere) {
    Navigator.back(routes.at(-3)?.name as RouteName | undefined);
    await Navigator.checkTransition();
  }
  changes.emit('orders', [orderId]);
  if (isHere) await next();
};
