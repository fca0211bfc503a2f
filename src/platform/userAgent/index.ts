import Constants from 'expo-constants';
import type { GetUserAgent } from './types';

export const getUserAgent = (async () => (await Constants.getWebViewUserAgentAsync()) ?? '') satisfies GetUserAgent;
