export interface Clipboard {
  /** What was copied, where there may be a web address in it: iPhones ask their user before each look at the text. */
  getLinkText: () => Promise<string>;
  setText: (text: string) => Promise<void>;
}
