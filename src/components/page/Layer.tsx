import { Component, type ErrorInfo, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';

interface LayerProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * Catches errors of its content. It deliberately stores no error state: it stays empty until it renders again, which
 * gives the content another try.
 */
export class WrapperEnhance<Props = object> extends Component<Props> {
  override componentDidCatch(error: Error, info: ErrorInfo): void {
    console.trace(error, info.componentStack);
  }
}

/** A column over the whole page with its own error boundary. */
export class Layer extends WrapperEnhance<LayerProps> {
  override render() {
    return <View style={[styles.layer, this.props.style]}>{this.props.children}</View>;
  }
}

const styles = Theme.createStyle({
  layer: {
    flex: 1,
    width: '100%',
    alignItems: 'flex-start',
    justifyContent: 'flex-start',
    marginBottom: Theme.IPHONE_X_LANDSCOPE,
    backgroundColor: Theme.color_background_gray,
  },
});
