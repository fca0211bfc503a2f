export interface Clipboard {
  /** The copied text if it may contain a web address: iPhones ask their user before each reading of the text. */
  getLinkText: () => Promise<string>;
  setText: (text: string) => Promise<void>;
}
