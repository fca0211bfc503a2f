/**
 * A load whose answer others read, too: `store` gets it unless a later question has been answered meanwhile. Whoever
 * asked gets their answer in any case. `keyOf` tells what a question is about, where its answers lie side by side.
 */
export const latestOnly = <Args extends unknown[], Value>(
  fetch: (...args: Args) => Promise<Value>,
  store: (value: Value) => void,
  keyOf: (...args: Args) => unknown = () => undefined,
): ((...args: Args) => Promise<Value>) => {
  let asked = 0;
  const stored = new Map<unknown, number>();
  return async (...args) => {
    const question = (asked += 1);
    const key = keyOf(...args);
    const value = await fetch(...args);
    if (question > (stored.get(key) ?? 0)) {
      stored.set(key, question);
      store(value);
    }
    return value;
  };
};
