import type { TextInputProps } from 'react-native';

/** A field that only says what was searched for: whoever takes it goes to where they can type. */
export const openingField = (open: () => unknown): TextInputProps => ({
  showSoftInputOnFocus: false,
  onFocus: (event) => {
    event.currentTarget.blur();
    open();
  },
});
