import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

const isSameStyle = (one: StyleProp<ViewStyle>, other: StyleProp<ViewStyle>): boolean =>
  one === other || JSON.stringify(StyleSheet.flatten(one)) === JSON.stringify(StyleSheet.flatten(other));

const isSameValue = (one: unknown, other: unknown): boolean => {
  // The component always calls the latest handlers: only whether there is one affects what it renders.
  if (typeof one === 'function') return typeof other === 'function';
  return one === other || (typeof one === 'object' && JSON.stringify(one) === JSON.stringify(other));
};

/** Whether two sets of props render the same, although the parent created new style objects and handlers. */
export const looksSame = (one: object, other: object): boolean => {
  const [ones, others] = [one as Record<string, unknown>, other as Record<string, unknown>];
  return Object.keys({ ...ones, ...others }).every((key) =>
    /style$/i.test(key)
      ? isSameStyle(ones[key] as StyleProp<ViewStyle>, others[key] as StyleProp<ViewStyle>)
      : isSameValue(ones[key], others[key]),
  );
};
