import { changes } from '@/framework/events/changes';

/** Makes open screens that show these orders reload them. Without ids, all screens with orders do. */
export const updateMyOrderList = (ids: readonly string[] = []): void => changes.emit('orders', ids);

export const updateMyOrderSearchList = updateMyOrderList;

export const updateOrderDetail = (): void => updateMyOrderList();
