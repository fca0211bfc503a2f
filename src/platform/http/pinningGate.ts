type Hosts = Record<string, { publicKeyHashes: string[] }>;

/** The calls of the native library. They set the keys of all hosts for the whole app, not for one request. */
export interface NativePinning {
  initialize: (hosts: Hosts) => Promise<void>;
  disable: () => Promise<void>;
}

/** Matches no key. iOS refuses a host with a single pin. */
const NO_KEY = `${'A'.repeat(43)}=`;

/** Sends requests in the order in which they come, each as soon as the library knows the keys of its host, or none. */
export const createPinningGate = (native: NativePinning) => {
  let hosts: Hosts = {};
  let turn: Promise<unknown> = Promise.resolve();

  const setPins = async (host: string, pins?: readonly string[]): Promise<void> => {
    if (Boolean(hosts[host]) === Boolean(pins)) return;
    const { [host]: _former, ...next } = hosts;
    if (pins) next[host] = { publicKeyHashes: pins.length > 1 ? [...pins] : [...pins, NO_KEY] };
    await (Object.keys(next).length > 0 ? native.initialize(next) : native.disable());
    hosts = next;
  };

  return async <Answer>(
    host: string,
    pins: readonly string[] | undefined,
    send: () => Promise<Answer>,
  ): Promise<Answer> => {
    const sent = turn.then(async () => {
      await setPins(host, pins);
      // In a record: the next one waits until this one is on its way, not for its answer.
      return { answer: send() };
    });
    turn = sent.catch(() => undefined);
    return (await sent).answer;
  };
};
