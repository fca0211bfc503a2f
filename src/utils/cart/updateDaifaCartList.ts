import { changes } from '../../framework/events/changes';

/** The open cart loads its lines again, or without one the badge its number. */
export const updateDaifaCartList = (): void => changes.emit('cart');
