export type ChatEvent = 'SDK_READY' | 'SDK_NOT_READY' | 'CONVERSATION_LIST_UPDATED' | 'KICKED_OUT' | 'MESSAGE_RECEIVED';

/** One chat connection of the outside chat service, as far as the app uses it. */
export interface ChatInstance {
  on: (event: ChatEvent, listener: (event: { data?: unknown }) => void) => void;
  off: (event: ChatEvent, listener: (event: { data?: unknown }) => void) => void;
  isReady: () => boolean;
  destroy: () => Promise<void>;
}

export interface ChatSdk {
  create: (options: { SDKAppID: number }) => ChatInstance;
}
