/** For what a page can do without: after a failure there is what was known before, or nothing. */
export const orFallback = <Value, Known>(loading: Promise<Value>, known: Known): Promise<Value | Known> =>
  loading.catch((error: unknown) => {
    console.log('部分内容未读取', error);
    return known;
  });
