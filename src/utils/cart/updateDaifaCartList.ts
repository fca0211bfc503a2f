import { changes } from '@/framework/events/changes';

/** Makes an open cart reload its lines, or else updates the badge. */
export const updateDaifaCartList = (): void => changes.emit('cart');
