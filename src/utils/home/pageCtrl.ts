import { createEvents } from '../../framework/events/createEvents';

export type HomeTab = 'home' | 'new_good' | 'discover';

const { on, emit } = createEvents<{ tab: HomeTab }>();

/** Turns the Home tab to one of its pages, where it is open: then it listens. */
export const pageCtrl = { changeTab: (tab: HomeTab): void => emit('tab', tab), on };
