/** Typed, app-wide events with an optional payload. Listeners are called synchronously and in order. */
export const createEvents = <Events extends object>() => {
  const listeners = new Map<keyof Events, Set<(payload: never) => void>>();
  return {
    on<Name extends keyof Events>(name: Name, listener: (payload: Events[Name]) => void): () => void {
      const own = listeners.get(name) ?? new Set();
      listeners.set(name, own.add(listener));
      return () => void own.delete(listener);
    },
    emit<Name extends keyof Events>(
      name: Name,
      ...[payload]: Events[Name] extends undefined ? [payload?: undefined] : [payload: Events[Name]]
    ): void {
      Array.from(listeners.get(name) ?? []).forEach((listener) => listener(payload as never));
    },
  };
};
