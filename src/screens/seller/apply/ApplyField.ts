import type { TextInputProps } from 'react-native';

/** A field of the application for a stall. */
export interface ApplyField<Key extends string = string> {
  title: string;
  key: Key;
  /** Shown with a star. */
  isRequired?: boolean;
  maxLength?: number;
  /** What is kept of a typed or pasted text. */
  clean?: (text: string) => string;
  keyboardType?: TextInputProps['keyboardType'];
}

/** Why a form can't be submitted: the error of one field, shown in place of its title, or of the whole form. */
export interface ApplyError<Key extends string = string> {
  key?: Key;
  text: string;
  /** How long the message stays, in seconds. */
  time?: number;
}

/** A field's error disappears as soon as the field is edited. */
export const errorAfterChange = <Key extends string>(
  change: object,
  fieldError?: ApplyError<Key>,
): ApplyError<Key> | undefined => (fieldError?.key && fieldError.key in change ? undefined : fieldError);
