import { changes } from '../../framework/events/changes';

/** Every open screen that shows these orders reads them again; without ids, all that show any. */
export const updateMyOrderList = (ids: readonly string[] = []): void => changes.emit('orders', ids);

export const updateMyOrderSearchList = updateMyOrderList;

export const updateOrderDetail = (): void => updateMyOrderList();
