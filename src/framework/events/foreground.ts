import { createEvents } from './createEvents';

/** People leave the app for another one, or lock the phone, and come back: by then their login has been renewed. */
export const foreground = createEvents<{ left: undefined; returned: undefined }>();
