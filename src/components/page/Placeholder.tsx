/*
 * Stacks pictures, texts and an optional button in the middle of the space that content would have
 * filled. The kind comes from `type` or else from `errorCode`, and supplies a picture and default
 * texts. The caller's title, message and button text replace those defaults one by one, while
 * `image`, `text` and `extra` are added to them. With no kind, only what the caller passes is
 * drawn.
 */
import type { ReactNode } from 'react';
import { Text, View, type ImageSourcePropType, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PressArea } from '../form/PressArea';
import { ImageExtra } from '../image/ImageExtra';
import * as Theme from '../theme/Theme';
import { kindOf, typeOfError, type PlaceholderType } from './placeholderKinds';

export type { PlaceholderType };

export interface PlaceholderProps {
  type?: PlaceholderType;
  /** The code of a failed request, which selects the kind if `type` is missing. */
  errorCode?: number | string;
  title?: string;
  message?: string;
  text?: string;
  /** Shown after the kind's own picture. */
  image?: ImageSourcePropType;
  /**
   * Applies to the kind's picture and to `image` alike.
   */
  imageStyle?: StyleProp<ViewStyle>;
  extra?: ReactNode;
  /**
   * Without this callback there is no button, whatever `buttonText` says.
   */
  buttonOnPress?: () => void;
  buttonText?: string;
  /** For the black background of videos; otherwise the placeholder has a white one. */
  isOnDark?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  msgStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Styles the button's label, not the coloured area around it.
   */
  buttonStyle?: StyleProp<TextStyle>;
}

interface ButtonProps {
  children: string;
  onPress: () => void;
  style?: StyleProp<TextStyle>;
}

export const PlaceholderButton = ({ children, onPress, style }: ButtonProps) => (
  <PressArea
    hitSlop={4}
    onPress={onPress}
    pressedOpacity={Theme.press.pill}
    pressedScale={Theme.press.pillScale}
    style={styles.button}
  >
    <Text style={[Theme.commonStyles.placeholder_button, style]}>{children}</Text>
  </PressArea>
);

/** Shown instead of content that is empty or failed to load. */
export const Placeholder = (props: PlaceholderProps) => {
  // The error code counts only while `type` is undefined: 'noData' together with code 777 stays
  // 'noData'. Without a type, code 777 gives 'networking' and code 0 gives no kind.
  const { type = typeOfError(props.errorCode), image, imageStyle, text, extra, isOnDark, buttonOnPress } = props;
  const kind = type && kindOf(type);
  // With `||` an empty string falls back to the kind's text as well. A kind without texts, such as
  // 'order', can leave title and message undefined; their elements are still rendered then, and
  // the minimum heights of 30 and 20 keep the layout in place.
  const title = props.title || kind?.title;
  const message = props.message || kind?.message;
  return (
    <View style={[styles.page, !isOnDark && styles.white, props.style]}>
      {kind && <ImageExtra source={kind.picture} style={[styles.picture, imageStyle]} />}
      {image && <ImageExtra source={image} style={[styles.picture, imageStyle]} />}
      {(kind || title) && <Text style={[styles.title, isOnDark && styles.light, props.titleStyle]}>{title}</Text>}
      {(kind || message) && <Text style={[styles.message, props.msgStyle]}>{message}</Text>}
      {Boolean(text) && <Text style={[styles.text, props.textStyle]}>{text}</Text>}
      {extra}
      {buttonOnPress && (
        <PlaceholderButton onPress={buttonOnPress} style={props.buttonStyle}>
          {props.buttonText || kind?.buttonText || '刷新试试'}
        </PlaceholderButton>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  page: { flex: 1, width: '100%', alignItems: 'center', justifyContent: 'center' },
  white: { backgroundColor: Theme.color_background },
  light: { color: Theme.color_background },
  picture: { width: 184, height: 176, maxWidth: 184 },
  title: {
    flexShrink: 0,
    minHeight: 30,
    maxWidth: 184,
    fontSize: 16,
    lineHeight: 30,
    fontWeight: '600',
    textAlign: 'center',
    color: '#333',
  },
  message: {
    flexShrink: 0,
    minHeight: 20,
    maxWidth: 184,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: '#999999',
  },
  text: { maxWidth: 184, fontSize: 14, lineHeight: 30, color: '#CCCCCC' },
  button: {
    marginVertical: 8,
    paddingVertical: 9,
    paddingHorizontal: 33,
    borderRadius: 16,
    backgroundColor: Theme.color_theme,
  },
});
