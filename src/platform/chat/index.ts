import type { ChatEvent, ChatInstance, ChatSdk } from './types';

type Listener = Parameters<ChatInstance['on']>[1];

/** A connection that nobody has signed in to yet. */
const createInstance = (_options: { SDKAppID: number }): ChatInstance => {
  const listeners = new Map<ChatEvent, Set<Listener>>();
  return {
    on: (event, listener) => {
      listeners.set(event, (listeners.get(event) ?? new Set()).add(listener));
    },
    off: (event, listener) => {
      listeners.get(event)?.delete(listener);
    },
    isReady: () => false,
    destroy: () => {
      listeners.clear();
      return Promise.resolve();
    },
  };
};

export const chatSdk = { create: createInstance } satisfies ChatSdk;
