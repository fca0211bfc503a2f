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
  /** JSON text of what rides along. */
  cloudCustomData?: string;
}

/** What two accounts have said to each other, as far as a list of chats shows it. */
export interface ChatConversation {
  conversationID: string;
  /** The other one. */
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
  /** Signed in, or connected again: what was said meanwhile can be asked for. */
  ready: undefined;
  /** All conversations, the latest first. */
  conversations: ChatConversation[];
  /** Said to this account, or by it on another phone. */
  messages: ServiceMessage[];
  /** The service has ended the login: for another phone, or because its signature has run out. */
  kickedOut: { isElsewhere: boolean };
}

export type ChatListener<Name extends keyof ChatEvents> = (data: ChatEvents[Name]) => void;

export interface NewMessage {
  /** The other's chat account. */
  to: string;
  text: string;
  cloudCustomData: string;
}

/** The connection of one phone to the chat service. */
export interface ChatInstance {
  /** Answers how to stop listening. */
  on: <Name extends keyof ChatEvents>(event: Name, listener: ChatListener<Name>) => () => void;
  /** `repeatLogin`: this connection was signed in already. */
  login: (account: { userID: string; userSig: string }) => Promise<{ repeatLogin?: boolean }>;
  logout: () => Promise<void>;
  isReady: () => boolean;
  /** Those with the ids given, or all. */
  getConversationList: (ids?: string[]) => Promise<ChatConversation[]>;
  /** The message as the service has taken it. Fails when that isn't known; the service may have it all the same. */
  sendMessage: (message: NewMessage) => Promise<ServiceMessage>;
  setMessageRead: (conversationID: string) => Promise<void>;
  deleteConversation: (conversationID: string) => Promise<void>;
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
