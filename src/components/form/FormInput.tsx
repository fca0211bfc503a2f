/*
 * Lays out a leading icon, a text field and an optional end element in one underlined row. Props
 * not named here pass straight to the TextInput, so its value stays with the caller; style goes to
 * the row instead.
 */
import type { ReactNode } from 'react';
import { TextInput, View, type StyleProp, type TextInputProps, type TextStyle, type ViewStyle } from 'react-native';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';
import { plainField } from './plainField';

export interface FormInputProps extends Omit<TextInputProps, 'style'> {
  leftIcon?: string;
  leftIconStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** An icon, or any element, at the right end. */
  extra?: ReactNode;
  extraStyle?: StyleProp<TextStyle>;
  extraOnPress?: () => void;
}

/** An input row that begins with an icon. */
export function FormInput(props: FormInputProps) {
  const { leftIcon, leftIconStyle, style, extra, extraStyle, extraOnPress, ...input } = props;
  // The spread comes after the two defaults, so callers can replace them, and before style, which
  // stays fixed. A string in extra is taken as an icon name and uses extraStyle and extraOnPress;
  // an element gets neither and handles its own presses.
  return (
    <View style={[styles.row, style]}>
      <ZIcon type={leftIcon} size={18} color={Theme.color_theme} style={leftIconStyle} />
      <TextInput
        placeholderTextColor={Theme.color_default_font}
        underlineColorAndroid="transparent"
        {...input}
        style={styles.input}
      />
      {typeof extra === 'string' ? (
        <ZIcon
          type={extra}
          size={18}
          color="#333333"
          style={extraStyle}
          onPress={extraOnPress}
          wrapperStyle={styles.extra}
        />
      ) : (
        extra
      )}
    </View>
  );
}

/**
 * plainField is spread before fontSize and color, so these two win. minWidth 0 lets the field
 * shrink in a narrow row.
 */
const styles = Theme.createStyle({
  row: {
    width: '100%',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: '#EEEEEE',
  },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    marginLeft: 8,
    ...plainField,
    fontSize: 14,
    color: Theme.color_theme_darker,
  },
  extra: { marginRight: 8 },
});
