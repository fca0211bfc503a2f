/** The browser checks certificates by itself. */
export { sendByFetch as sendHttp } from './sendByFetch';
