/**
 * A load whose answer others read, too: `store` gets it unless a later question has been answered meanwhile. Whoever
 * asked gets their answer in any case.
 */
export const latestOnly = <Args extends unknown[], Value>(
  fetch: (...args: Args) => Promise<Value>,
  store: (value: Value) => void,
): ((...args: Args) => Promise<Value>) => {
  let asked = 0;
  let stored = 0;
  return async (...args) => {
    const question = (asked += 1);
    const value = await fetch(...args);
    if (question > stored) {
      stored = question;
      store(value);
    }
    return value;
  };
};
