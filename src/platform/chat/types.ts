/** A message as the chat service carries it. */
export interface ServiceMessage {
  ID: string;
  conversationID: string;
  /** Chat accounts. */
  from: string;
  to: string;
  /** Unix seconds, by the service's clock. */
  time: number;
  payload?: { text?: string };
  /** JSON text with the app's own data. */
  cloudCustomData?: string;
}

/** The chat of two accounts, as far as a list of chats shows it. */
export interface ChatConversation {
  conversationID: string;
  /** The other account. */
  userProfile?: { userID?: string; avatar?: string };
  lastMessage?: {
    fromAccount?: string;
    /** Unix seconds. */
    lastTime?: number;
    payload?: { text?: string };
    cloudCustomData?: string;
  };
  unreadCount?: number;
}

export interface ChatEvents {
  /** Signed in, or connected again: messages that were missed can be fetched now. */
  ready: undefined;
  /** All conversations, the latest first. */
  conversations: ChatConversation[];
  /** Sent to this account, or by it on another phone. */
  messages: ServiceMessage[];
  /** The service has ended the login: the account signed in on another phone, or its signature has expired. */
  kickedOut: { isElsewhere: boolean };
}

export type ChatListener<Name extends keyof ChatEvents> = (data: ChatEvents[Name]) => void;

export interface NewMessage {
  /** The recipient's chat account. */
  to: string;
  text: string;
  cloudCustomData: string;
}

/** The connection of one phone to the chat service. */
export interface ChatInstance {
  /** Returns the function that unsubscribes. */
  on: <Name extends keyof ChatEvents>(event: Name, listener: ChatListener<Name>) => () => void;
  /** `repeatLogin`: this connection was signed in already. */
  login: (account: { userID: string; userSig: string }) => Promise<{ repeatLogin?: boolean }>;
  isReady: () => boolean;
  /** Those with the given ids, or all. */
  getConversationList: (ids?: string[]) => Promise<ChatConversation[]>;
  /**
   * Returns the message as the service has accepted it. When it fails, the service may have accepted the message all
   * the same.
   */
  sendMessage: (message: NewMessage) => Promise<ServiceMessage>;
  setMessageRead: (conversationID: string) => Promise<void>;
  deleteConversation: (conversationID: string) => Promise<void>;
  /** Signs out and ends the connection. Without an answer it may never end. */
  destroy: () => Promise<void>;
}

export interface ChatOptions {
  SDKAppID: number;
  /** Address of the sandbox, for builds that talk to one. */
  sandbox: string;
}

export interface ChatSdk {
  create: (options: ChatOptions) => Promise<ChatInstance>;
}
