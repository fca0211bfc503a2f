export interface PickedContact {
  /** As the phone writes it. */
  name: string;
  /** As they were typed, with blanks and signs between the digits. */
  numbers: string[];
}

/** Lets the user choose somebody of the phone's contacts; nothing when they leave without one. */
export type PickContact = () => Promise<PickedContact | undefined>;
