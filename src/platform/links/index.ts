import { Linking } from 'react-native';
import { isAlipayAnswer } from '../alipay/isAlipayAnswer';
import { isWechatAnswer } from '../wechat/isWechatAnswer';
import type { IncomingLinks } from './types';

/** The firms' modules take their answers themselves. */
const isAnswer = (url: string): boolean => isWechatAnswer(url) || isAlipayAnswer(url);

export const incomingLinks = {
  listen: (onLink) => {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      if (!isAnswer(url)) onLink(url);
    });
    return () => subscription.remove();
  },
  getLaunchLink: async () => {
    const url = await Linking.getInitialURL();
    return url && isAnswer(url) ? null : url;
  },
} satisfies IncomingLinks;
