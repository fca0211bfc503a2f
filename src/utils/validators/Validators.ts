/** Checks of form fields. Each form has its own error messages. */

export const isPhoneNumber = (text: string): boolean => /^1\d{10}$/.test(text);

/** Checks a phone number while it is being typed. */
export const phoneInputAllowed = (text: string): boolean => text.length <= 11;

export const isPasswordValid = (text: string): boolean => /^[a-zA-Z\d]{6,14}$/.test(text);

export const hasEmptyChar = (text = ''): boolean => text.includes(' ');

export const isAvailabelLength = (value: unknown = '', minimum = 6): boolean => String(value).length >= minimum;

export const isValidIdCard = (text: string): boolean => /^(\d{15}|\d{17}[\dXx])$/.test(text);

export const isSixCharactorValid = (text: string): boolean => text.length === 6;

export const isVerifyCodeValid = isSixCharactorValid;

/** A legal name. The middle dot joins the parts of transliterated ones. */
export const isChineseAndEnglish = (text: string): boolean => /^[a-zA-Z\u4E00-\u9FA5\u00B7]+$/.test(text);

export const isNickNameValid = (text: string): boolean => /^[\w\p{Script=Han}\u00B7]+$/u.test(text);

export const isNumberOnly = (text?: string): boolean => /^\d*$/.test(text ?? '');

/** Whether a text contains a web link. */
export const isUrlValid = (text: string): boolean =>
  /https?:\/\/\w+.\w+[\w\-.,?^=%&:/~+#@]*[\w\-?^=%&/~+#@]/.test(text);

/** The front page of a Taobao shop. */
export const isTaobaoUrlValid = (text: string): boolean => /^((https?)?:\/\/)?[a-zA-Z\d]+\.taobao\.com\/?$/.test(text);

export const isEmailValid = (text: string): boolean =>
  /^([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*|".+")@(\[\d{1,3}(\.\d{1,3}){3}\]|([a-zA-Z\d-]+\.)+[a-zA-Z]{2,})$/.test(
    text,
  );

/** Whether a text contains something like an HTML tag, which forms refuse. */
export const isInValidText = (text: string): boolean => /<\/?[a-zA-Z]*>/.test(text);

/** An amount in yuan, also one that is still being typed: "12." */
export const isValidPrice = (text: string): boolean => /^\d+(\.\d{0,2})?$/.test(text);

/** The address of a video file. */
export const isValidVideo = (text: string): boolean =>
  /^https?:\/\/.*\.(swf|avi|flv|mpg|rm|mov|wav|asf|3gp|mkv|rmvb|mp4|m4v)$/i.test(text);

export const isAlipayWithdrawName = (text: string): boolean =>
  // oxlint-disable-next-line no-control-regex
  /^[^<>%"'\\/\u0000-\u001F\u007F]{1,50}$/.test(text.trim());
