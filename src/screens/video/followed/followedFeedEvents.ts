import { createEvents } from '../../../framework/events/createEvents';

/** Whoever has chosen categories wants to see their videos now. */
export const followedFeedEvents = createEvents<{ watch: void }>();
