import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

/** Android has no font of this name, and uses the phone's own. */
const PHONE_FONT = 'System';

/**
 * Without a name, Android measures a text in another font than it draws it in, where the phone's maker or user has
 * changed the font: the last character is cut off. A named font has only two weights, and 600 would become the thin
 * one.
 */
export const withPhoneFont = (own: unknown): TextStyle => {
  const style = StyleSheet.flatten(own as StyleProp<TextStyle>);
  if (style?.fontFamily) return style;
  const isBold = Number(style?.fontWeight) >= 600;
  return { ...style, fontFamily: PHONE_FONT, ...(isBold && { fontWeight: 'bold' }) };
};
