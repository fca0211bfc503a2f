import { createEvents } from '@/framework/events/createEvents';

const { on, emit } = createEvents<{ tab: string }>();

/** Switches the Market tab to one of its own tabs. Only an open Market tab listens. */
export const pageCtrl = { changeTab: (tabKey: string): void => emit('tab', tabKey), on };
