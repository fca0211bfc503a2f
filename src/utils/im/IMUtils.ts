/** The chat service: its login, conversations and history. */
export * from './chatAccounts';
export * from './chatCaptions';
export * from './chatConnection';
export * from './chatHistory';
export * from './chatLogin';
export * from './conversations';
export * from './initChatSDK';
