import { Linking } from 'react-native';
import { isWechatAnswer } from '../wechat/isWechatAnswer';
import type { IncomingLinks } from './types';

export const incomingLinks = {
  listen: (onLink) => {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      if (!isWechatAnswer(url)) onLink(url);
    });
    return () => subscription.remove();
  },
  getLaunchLink: async () => {
    const url = await Linking.getInitialURL();
    return url && isWechatAnswer(url) ? null : url;
  },
} satisfies IncomingLinks;
