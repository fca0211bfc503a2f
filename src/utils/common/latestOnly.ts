/**
 * A load whose answer others read, too: `store` gets it unless a later question has been answered meanwhile. Whoever
 * asked gets their answer in any case. `keyOf` tells what a question is about, where its answers lie side by side.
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
