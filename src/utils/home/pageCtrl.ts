import { createEvents } from '@/framework/events/createEvents';

export type HomeTab = 'home' | 'new_good' | 'discover';

const { on, emit } = createEvents<{ tab: HomeTab }>();

/** Switches the Home tab to one of its pages. Only an open Home tab listens. */
export const pageCtrl = { changeTab: (tab: HomeTab): void => emit('tab', tab), on };
