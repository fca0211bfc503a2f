import { StyleSheet } from 'react-native';

/** Creates a component's style sheet, once, when its file loads. */
export const createStyle: typeof StyleSheet.create = (styles) => StyleSheet.create(styles);
