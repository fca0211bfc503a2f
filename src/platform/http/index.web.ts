import { sendByFetch } from './sendByFetch';
import type { SendHttp } from './types';

/** The browser checks certificates by itself. */
export const sendHttp = ((request) => sendByFetch(request)) satisfies SendHttp;
