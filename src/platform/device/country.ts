/** "CN" of "zh-Hans-CN". */
export const countryOf = (locale: string): string => /[-_]([A-Z]{2})\b/.exec(locale)?.[1] ?? '';
