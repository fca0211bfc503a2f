import { createEvents } from './createEvents';

/** The user has left the app, or has come back to it. An expired login is renewed before `returned`. */
export const foreground = createEvents<{ left: undefined; returned: undefined }>();
