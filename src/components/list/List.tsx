import type { ReactNode } from 'react';
import { View, type GestureResponderHandlers, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';

export interface ListProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Pan handlers that are passed to the row unchanged. */
  wrapperPanResponder?: GestureResponderHandlers;
}

/** A one-line row whose children are spread to both ends. */
export const List = ({ style, children, wrapperPanResponder }: ListProps) => (
  <View {...wrapperPanResponder} style={[styles.row, style]}>
    {children}
  </View>
);

const styles = Theme.createStyle({
  row: {
    width: Theme.SCREEN_WIDTH,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderBottomColor: '#EEEEEE',
    backgroundColor: '#FFFFFF',
  },
});
