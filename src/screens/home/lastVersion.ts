/** The first version that sets the login cookies of web pages itself. */
const COOKIES_KEPT_FROM = 514;

/** "v5.1.4" as 514: the parts count 1, 10, 100 … from the right. */
export const versionNumber = (version = ''): number =>
  version
    .replace('v', '')
    .split('.')
    .reverse()
    .reduce((sum, part, index) => sum + (Number(part) || 0) * 10 ** index, 0);

/** Whether the last version to run didn't set the cookies of web pages yet. */
export const isBeforeCookies = (lastVersion?: string): boolean => versionNumber(lastVersion) < COOKIES_KEPT_FROM;
