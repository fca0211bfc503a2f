import { useState } from 'react';
import type { TextInputProps } from 'react-native';
import { fitTyped } from './fitTyped';

/** How many letters may stand beyond the limit while a word is composed. */
const ROOM = 30;

const isForWords = ({ keyboardType = 'default', inputMode, secureTextEntry }: TextInputProps): boolean =>
  keyboardType === 'default' && !inputMode && !secureTextEntry;

/**
 * iPhones count the letters of a word that is being composed, and cutting them ends the composing: the last characters
 * of a field could not be written in pinyin. So the field shows some more letters, and its owner gets what fits.
 */
export const useRoomForPinyin = (props: TextInputProps): TextInputProps => {
  const { value, maxLength, onChangeText, onBlur } = props;
  const [composed, setComposed] = useState({ owned: '', shown: '' });
  if (value === undefined || maxLength === undefined || !isForWords(props)) return props;
  return {
    ...props,
    maxLength: maxLength + ROOM,
    value: composed.owned === value && composed.shown ? composed.shown : value,
    onChangeText: (typed) => {
      const fitted = typed.length > maxLength && fitTyped(value, typed, maxLength);
      const text = fitted ? fitted.text : typed;
      setComposed({ owned: text, shown: fitted && fitted.isComposing ? typed : '' });
      onChangeText?.(text);
    },
    onBlur: (event) => {
      setComposed({ owned: '', shown: '' });
      onBlur?.(event);
    },
  };
};
