/*
 * Renders a bordered box inside a larger pressable area and sends presses through a guard to the
 * caller's handler. The outer PressArea takes the touch size, the label and containerStyle, while
 * the box inside takes style and draws the border. Being memoised, it renders again when a prop
 * changes identity, so an inline handler, style or element child undoes the saving.
 */
import { memo, type ReactNode } from 'react';
import { Text, View, type GestureResponderEvent, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useTouchSlop } from '../base/useTouchSlop';
import * as Theme from '../theme/Theme';
import { PressArea } from './PressArea';
import { usePressGuard } from './pressGuard';

export interface ButtonProps {
  children?: ReactNode;
  onPress?: (event: GestureResponderEvent) => unknown;
  isDisable?: boolean;
  /** Read out by screen readers, to distinguish several buttons with the same text. */
  label?: string;
  /** The smallest touch area, in each direction. */
  minTouchSize?: number;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  childrenStyle?: StyleProp<TextStyle>;
  disableStyle?: StyleProp<ViewStyle>;
  disableChildrenStyle?: StyleProp<TextStyle>;
}

/**
 * The small bordered button of rows and cards. Its touch area extends beyond its border without affecting the layout.
 */
export const Button = memo(function Button(props: ButtonProps) {
  const { children, onPress, isDisable = false, minTouchSize = 48 } = props;
  const guard = usePressGuard();
  const touch = useTouchSlop(minTouchSize);
  // Later entries win: disabledLabel replaces a colour from childrenStyle, and
  // disableChildrenStyle has the last word.
  const labelStyle = [
    styles.label,
    props.childrenStyle,
    isDisable && styles.disabledLabel,
    isDisable && props.disableChildrenStyle,
  ];

  // Text must sit in a Text, so a single string or number gets one here. Several children, such as
  // a number followed by a word, arrive as an array and take the View branch, so they must bring
  // their own Text.
  return (
    <PressArea
      {...touch}
      aria-label={props.label}
      disabled={isDisable}
      onPress={(event) => guard(() => onPress?.(event))}
      style={props.containerStyle}
    >
      <View style={[styles.box, props.style, isDisable && props.disableStyle]}>
        {typeof children === 'string' || typeof children === 'number' ? (
          <Text style={labelStyle}>{children}</Text>
        ) : (
          <View style={[styles.row, labelStyle as StyleProp<ViewStyle>]}>{children}</View>
        )}
      </View>
    </PressArea>
  );
});

const styles = Theme.createStyle({
  box: {
    height: 24,
    paddingHorizontal: 7,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    borderWidth: 1,
    borderColor: Theme.alpha(Theme.color_default_font, 0.45),
    backgroundColor: Theme.color_background,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { fontSize: Theme.font_size_base, color: Theme.color_base_, fontWeight: '600' },
  disabledLabel: { color: Theme.color_default_font },
});
