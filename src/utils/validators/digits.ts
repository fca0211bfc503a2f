/** The digits of a text, at most so many. For fields without a `maxLength`, which would cut a pasted text before. */
export const digitsOf = (text: string, count: number): string => text.replaceAll(/\D/g, '').slice(0, count);

/** A mobile number as people paste it, such as "+86 138 0013 5672". */
export const phoneDigits = (text: string): string => digitsOf(text.replace(/^\s*(\+|00)\s*86/, ''), 11);
