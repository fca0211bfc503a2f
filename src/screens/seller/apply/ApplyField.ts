import type { TextInputProps } from 'react-native';

/** A field of the application for a stall. */
export interface ApplyField<Key extends string = string> {
  title: string;
  key: Key;
  /** Shown with a star. */
  isRequired?: boolean;
  maxLength?: number;
  keyboardType?: TextInputProps['keyboardType'];
}

/** What keeps a form from going on: a fault of one field, which is shown there, too, or of the whole. */
export interface ApplyFault<Key extends string = string> {
  key?: Key;
  text: string;
  /** How long the message stays, in seconds. */
  time?: number;
}

/** A fault goes with the next key in its field. */
export const faultAfter = <Key extends string>(change: object, fault?: ApplyFault<Key>): ApplyFault<Key> | undefined =>
  fault?.key && fault.key in change ? undefined : fault;
