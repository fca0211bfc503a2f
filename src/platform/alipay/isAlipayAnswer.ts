/** On iPhones Alipay answers by a link with the app's own scheme, and any text may stand in its signature. */
export const isAlipayAnswer = (url: string): boolean => /^tavovosk:\/\/safepay\b/i.test(url);
