import { createEvents } from '../../framework/events/createEvents';

const { on, emit } = createEvents<{ sortType: number }>();

/** Drives the distribution-circle feed, where it is open: then it listens. */
export const pageCtrl = {
  changeSortType: (sortType: number): void => emit('sortType', sortType),
  on,
};
