import { createEvents } from '@/framework/events/createEvents';

const { on, emit } = createEvents<{ sortType: number }>();

/** Controls the distribution-circle feed. Only an open feed listens. */
export const pageCtrl = {
  changeSortType: (sortType: number): void => emit('sortType', sortType),
  on,
};
