/** The calls of the native library. They switch key pinning for the whole app, not for one request. */
export interface NativePinning {
  initialize: (hosts: Record<string, { publicKeyHashes: string[] }>) => Promise<void>;
  disable: () => Promise<void>;
}

/** Matches no key. iOS refuses a host with a single pin. */
const NO_KEY = `${'A'.repeat(43)}=`;

/**
 * Lets pinned and unpinned requests through in the order in which they come, and switches the library between them.
 * A switch waits until every request that was let in has its connection, because only then its pins are checked.
 */
export const createPinningGate = (native: NativePinning) => {
  let hosts: Record<string, { publicKeyHashes: string[] }> = {};
  let isPinning = false;
  let connecting = 0;
  let onIdle: (() => void) | undefined;
  let turn: Promise<unknown> = Promise.resolve();

  const untilIdle = (): Promise<void> | undefined =>
    connecting === 0 ? undefined : new Promise((resolve) => (onIdle = resolve));

  const pin = async (host: string, pins: readonly string[]): Promise<void> => {
    if (isPinning && hosts[host]) return;
    if (!isPinning) await untilIdle();
    const publicKeyHashes = pins.length > 1 ? [...pins] : [...pins, NO_KEY];
    const next = { ...hosts, [host]: { publicKeyHashes } };
    await native.initialize(next);
    hosts = next;
    isPinning = true;
  };

  const unpin = async (): Promise<void> => {
    if (!isPinning) return;
    await untilIdle();
    await native.disable();
    isPinning = false;
  };

  const admit = async (host: string, pins?: readonly string[]): Promise<() => void> => {
    await (pins ? pin(host, pins) : unpin());
    connecting += 1;
    let isConnecting = true;
    return () => {
      if (!isConnecting) return;
      isConnecting = false;
      connecting -= 1;
      if (connecting === 0) onIdle?.();
    };
  };

  /** Resolves when the request may start, with a function to call as soon as its connection stands. */
  return (host: string, pins?: readonly string[]): Promise<() => void> => {
    const entry = turn.then(() => admit(host, pins));
    turn = entry.catch(() => undefined);
    return entry;
  };
};
