import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import { useKeyboardShown } from './useKeyboardShown';

interface Props {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A bar with a page's main actions at its bottom. It hides while the keyboard is open. */
export const BottomBar = ({ children, style }: Props) => {
  const isTyping = useKeyboardShown();
  return isTyping ? null : <View style={[styles.bar, style]}>{children}</View>;
};

const styles = Theme.createStyle({
  bar: {
    flexDirection: 'row',
    height: 48 + Theme.IPHONE_X_LANDSCOPE,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    paddingHorizontal: 4,
    ...Theme.borderStyle.border_shallow_top,
    backgroundColor: Theme.color_background,
  },
});
