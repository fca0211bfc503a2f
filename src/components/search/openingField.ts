import type { TextInputProps } from 'react-native';

/** Props for a field that only shows the keyword: focusing it opens the search screen. */
export const openingField = (open: () => unknown): TextInputProps => ({
  showSoftInputOnFocus: false,
  onFocus: (event) => {
    event.currentTarget.blur();
    open();
  },
});
