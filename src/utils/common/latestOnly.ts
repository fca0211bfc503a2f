/**
 * Wraps a fetch whose answers go to the Store: `store` is called unless a later request has been answered already. The
 * caller gets the answer in any case. With `keyOf`, requests with different keys don't replace each other.
 */
export const latestOnly = <Args extends unknown[], Value>(
  fetch: (...args: Args) => Promise<Value>,
  store: (value: Value) => void,
  keyOf: (...args: Args) => unknown = () => undefined,
): ((...args: Args) => Promise<Value>) => {
  let lastRequest = 0;
  const lastStored = new Map<unknown, number>();
  return async (...args) => {
    const request = (lastRequest += 1);
    const key = keyOf(...args);
    const value = await fetch(...args);
    if (request > (lastStored.get(key) ?? 0)) {
      lastStored.set(key, request);
      store(value);
    }
    return value;
  };
};
