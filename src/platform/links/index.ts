import { Linking, Platform } from 'react-native';
import type { IncomingLinks } from './types';

/** On iPhones WeChat answers by a link to the platform's site, with the app's id at WeChat in it. */
const isWechatAnswer = (url: string): boolean => /^https:\/\/[^?#]*\/wx[\da-f]{16}\//.test(url);

export const incomingLinks = {
  listen: (onLink) => {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      if (!isWechatAnswer(url)) onLink(url);
    });
    return () => subscription.remove();
  },
  getLaunchLink: async () => (Platform.OS === 'android' ? Linking.getInitialURL() : null),
} satisfies IncomingLinks;
