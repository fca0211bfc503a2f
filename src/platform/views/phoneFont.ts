import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

/** Android knows no font of this name, and takes the phone's own. */
const PHONE_FONT = 'System';

/**
 * Without a name Android measures a text in another font than the one it is drawn in, where the phone's maker or its
 * user has changed that: the last character is cut off. A named font has two weights only, and 600 would be the thin
 * one.
 */
export const withPhoneFont = (own: unknown): TextStyle => {
  const style = StyleSheet.flatten(own as StyleProp<TextStyle>);
  if (style?.fontFamily) return style;
  const isBold = Number(style?.fontWeight) >= 600;
  return { ...style, fontFamily: PHONE_FONT, ...(isBold && { fontWeight: 'bold' }) };
};
