import { Toast } from '@/components/overlay/Toast';
import { changes } from '@/framework/events/changes';
import { Navigator } from '@/framework/navigation/Navigator';
import type { Page } from '@/framework/navigation/Page';
import type { RouteName } from '@/framework/navigation/routeNames';

/**
 * Closes an application's confirmation and the choice of goods beneath it. Resolves with the page below, unless the buyer
 * has left meanwhile: then nothing more may open.
 */
export const closeConfirmation = (confirmation: Page): Promise<Page | undefined> => {
  const { routes = [] } = Navigator.getNavigationState();
  return confirmation.close(routes.at(-3)?.name as RouteName | undefined);
};

/** Closes the confirmation of an application that was sent, and goes on with `next` if the buyer is still there. */
export const finishApplication = async (confirmation: Page, orderId: string, next: () => unknown): Promise<void> => {
  const below = await closeConfirmation(confirmation);
  changes.emit('orders', [orderId]);
  if (below) await next();
  else Toast.success('申请已提交');
};
