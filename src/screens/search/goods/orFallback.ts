/** For optional parts of a result: a failure is logged and replaced. */
export const orFallback = <Value>(loading: Promise<Value>, fallback: Value): Promise<Value> =>
  loading.catch((error: unknown) => {
    console.log('推广宝贝未读取', error);
    return fallback;
  });
