import { createEvents } from '../../framework/events/createEvents';

const { on, emit } = createEvents<{ tab: string }>();

/** Turns the Market tab to one of its own tabs, where it is open: then it listens. */
export const pageCtrl = { changeTab: (tabKey: string): void => emit('tab', tabKey), on };
