import type { GetUserAgent } from './types';

export const getUserAgent = (async () => navigator.userAgent) satisfies GetUserAgent;
