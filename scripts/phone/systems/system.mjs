/**
 * The simulated phone's system: `PHONE_OS=ios` makes it an iPhone. What differs has the same names in both files; the
 * rest of the phone doesn't know which one it is.
 */
export const system = await import(`./${process.env.PHONE_OS ?? 'android'}.mjs`);
