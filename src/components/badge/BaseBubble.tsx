import { memo } from 'react';
import { Animated, Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';

export interface BaseBubbleProps {
  text?: string;
  style?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
  textStyle?: StyleProp<TextStyle>;
}

/** A red badge with a short text. */
export const BaseBubble = memo(function BaseBubble({ text = '', style, textStyle }: BaseBubbleProps) {
  return (
    <Animated.View style={[styles.bubble, style]}>
      <Text style={[styles.text, textStyle]}>{text}</Text>
    </Animated.View>
  );
});

const styles = Theme.createStyle({
  bubble: {
    flexGrow: 0,
    minWidth: 14,
    height: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: Theme.color_text_main,
  },
  text: {
    paddingHorizontal: 4,
    fontSize: 9,
    lineHeight: 11,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: Theme.color_background,
  },
});
