import { createEvents } from '@/framework/events/createEvents';

/** "watch": the user has finished choosing categories, and the followed videos are to be shown. */
export const followedFeedEvents = createEvents<{ watch: void }>();
