import { Component, createRef } from 'react';
import {
  StyleSheet,
  TextInput as PlatformTextInput,
  View,
  type BlurEvent,
  type FocusEvent,
  type StyleProp,
  type TextInputProps as PlatformProps,
  type TextStyle,
} from 'react-native';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';
import { PressArea } from './PressArea';
import { plainField } from './plainField';

export interface TextInputProps extends Omit<PlatformProps, 'clearButtonMode'> {
  /** When the clear button is shown: "while-editing", "unless-editing" or "always"; otherwise never. */
  clearButtonMode?: string;
  onClear?: () => void;
  iconStyle?: StyleProp<TextStyle>;
}

interface State {
  /** The text that the field last reported; a new `value` from the caller is applied at the next change of focus. */
  text: string;
  isFocus: boolean;
}

/** Milliseconds. A blur this soon after clearing was caused by pressing the clear button. */
const CLEARING_TIME = 100;

const isClearable = (mode: string | undefined, text: string, isFocus: boolean): boolean =>
  text !== '' &&
  (mode === 'always' || (mode === 'while-editing' && isFocus) || (mode === 'unless-editing' && !isFocus));

const ofText = /^(color|font|letter|line|text|padding|includeFont)/;

/** The wrapper gets the position and border from `style`, the field its text style and padding; both get the height. */
const splitStyle = (style: StyleProp<TextStyle>): { box: TextStyle; field: TextStyle } => {
  const entries = Object.entries(StyleSheet.flatten(style) ?? {});
  return {
    box: Object.fromEntries(entries.filter(([name]) => !ofText.test(name))),
    field: Object.fromEntries(entries.filter(([name]) => ofText.test(name) || name === 'height')),
  };
};

/** A single-line field with the app's own clear button, the same on both platforms. */
export class TextInput extends Component<TextInputProps, State> {
  override state: State = { text: this.props.value ?? this.props.defaultValue ?? '', isFocus: false };

  private field = createRef<PlatformTextInput>();
  private isCleaning = false;
  private cleaningTimer?: ReturnType<typeof setTimeout>;

  override componentWillUnmount(): void {
    clearTimeout(this.cleaningTimer);
  }

  focus(): void {
    this.field.current?.focus();
  }

  blur(): void {
    this.field.current?.blur();
  }

  private setFocus(isFocus: boolean): void {
    this.setState(({ text }, { value }) => ({ isFocus, text: value ?? text }));
  }

  private changeText = (text: string): void => {
    this.setState({ text });
    this.props.onChangeText?.(text);
  };

  private clear = (): void => {
    this.isCleaning = true;
    clearTimeout(this.cleaningTimer);
    this.cleaningTimer = setTimeout(() => (this.isCleaning = false), CLEARING_TIME);
    this.field.current?.clear();
    this.changeText('');
    this.props.onClear?.();
  };

  private handleFocus = (event: FocusEvent): void => {
    if (this.isCleaning) {
      this.isCleaning = false;
      return;
    }
    this.setFocus(true);
    this.props.onFocus?.(event);
  };

  private handleBlur = (event: BlurEvent): void => {
    if (this.isCleaning) {
      this.focus();
      return;
    }
    this.setFocus(false);
    this.props.onBlur?.(event);
  };

  override render() {
    const { clearButtonMode, onClear: _onClear, iconStyle, style, ...fieldProps } = this.props;
    const isShowClearButton = isClearable(clearButtonMode, this.state.text, this.state.isFocus);
    const { box, field } = splitStyle(style);
    const size = StyleSheet.flatten(iconStyle)?.fontSize ?? field.fontSize ?? 12;
    return (
      <View style={[styles.box, box]}>
        <PlatformTextInput
          placeholderTextColor={Theme.color_default_font}
          {...fieldProps}
          // React Native for the browser only has the older prop.
          {...(fieldProps.submitBehavior === 'submit' && { blurOnSubmit: false })}
          ref={this.field}
          multiline={false}
          onChangeText={this.changeText}
          onFocus={this.handleFocus}
          onBlur={this.handleBlur}
          style={[styles.field, field, isShowClearButton && { marginRight: size + 8 }]}
        />
        {isShowClearButton && (
          <PressArea
            keepsFocus
            aria-label="清空"
            hitSlop={{ top: 10, bottom: 10, left: 16, right: 10 }}
            onPress={this.clear}
            style={styles.clear}
            // The button disappears when the field loses the focus, so it must not take the focus itself.
            tabIndex={clearButtonMode === 'while-editing' ? -1 : 0}
          >
            <View style={[styles.circle, { padding: size / 8 }]}>
              <ZIcon
                type={GLYPHS.close}
                color={Theme.color_background}
                style={[iconStyle, { fontSize: size * 0.75 }]}
              />
            </View>
          </PressArea>
        )}
      </View>
    );
  }
}

const styles = Theme.createStyle({
  box: { flexDirection: 'row', alignItems: 'center' },
  field: {
    flex: 1,
    minWidth: 0,
    overflow: 'hidden',
    ...plainField,
    fontSize: 14,
    color: Theme.color_theme_darker,
  },
  clear: { position: 'absolute', right: 4, top: 0, bottom: 0, justifyContent: 'center' },
  circle: { borderRadius: 999, backgroundColor: '#C0C0C0' },
});
