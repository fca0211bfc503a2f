/** Extras never keep the goods away: what can't be had stays out. */
export const orFallback = <Value>(loading: Promise<Value>, fallback: Value): Promise<Value> =>
  loading.catch((error: unknown) => {
    console.log('推广宝贝未读取', error);
    return fallback;
  });
