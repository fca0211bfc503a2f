export interface PickedContact {
  name: string;
  /** As typed, with blanks and punctuation between the digits. */
  numbers: string[];
}

/** Lets the user choose one of the phone's contacts; undefined when they cancel. */
export type PickContact = () => Promise<PickedContact | undefined>;
