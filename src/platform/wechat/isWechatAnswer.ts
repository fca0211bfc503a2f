/** On iPhones WeChat answers by a link to the platform's site, with the app's id at WeChat in it. */
export const isWechatAnswer = (url: string): boolean => /^https:\/\/[^?#]*\/wx[\da-f]{16}\//.test(url);
