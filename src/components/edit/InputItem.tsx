import { Component } from 'react';
import { Keyboard, TextInput, View, type StyleProp, type TextInputProps, type TextStyle } from 'react-native';
import { PressArea } from '../form/PressArea';
import { plainField } from '../form/plainField';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';
import { VerifyCode, type VerifyCodeProps } from './VerifyCode';

export interface InputItemProps {
  type?: 'text' | 'password';
  /** The props of the field, including value and change handler. */
  InputConfig?: TextInputProps;
  /** Adds a button to send a new code at the field's end. */
  verifyCodeProps?: VerifyCodeProps;
  textInputstyle?: StyleProp<TextStyle>;
  onClearValue?: () => void;
}

interface State {
  /** The text is masked. */
  inputVisible: boolean;
  isFocused: boolean;
}

const iconSlop = { left: 8, right: 6 };

const password: TextInputProps = {
  autoCapitalize: 'none',
  autoComplete: 'current-password',
  autoCorrect: false,
  textContentType: 'password',
};

/** The large field of account screens: a text with a clear button, or a password that can be shown. */
export class InputItem extends Component<InputItemProps, State> {
  override state: State = { inputVisible: this.props.type === 'password', isFocused: false };

  override componentWillUnmount(): void {
    Keyboard.dismiss();
  }

  private renderEnd() {
    const { type = 'text', InputConfig, verifyCodeProps, onClearValue } = this.props;
    const { inputVisible } = this.state;
    if (type === 'password') {
      return (
        <PressArea
          keepsFocus
          aria-label={inputVisible ? '显示密码' : '隐藏密码'}
          hitSlop={iconSlop}
          onPress={() => this.setState({ inputVisible: !inputVisible })}
          style={styles.icon}
        >
          <ZIcon
            type={inputVisible ? GLYPHS.passwordHidden : GLYPHS.passwordShown}
            size="md"
            color={Theme.color_secondary}
          />
        </PressArea>
      );
    }
    return (
      <>
        {Boolean(InputConfig?.value) && (
          <PressArea keepsFocus aria-label="清空" hitSlop={iconSlop} onPress={onClearValue} style={styles.icon}>
            <ZIcon type={GLYPHS.clear} size="xs" color={Theme.color_secondary} />
          </PressArea>
        )}
        {verifyCodeProps && (
          <View style={styles.code}>
            <VerifyCode {...verifyCodeProps} />
          </View>
        )}
      </>
    );
  }

  override render() {
    const { type = 'text', InputConfig, textInputstyle } = this.props;
    const { inputVisible, isFocused } = this.state;
    return (
      <View style={[styles.strip, isFocused && styles.focusedStrip]}>
        <TextInput
          placeholderTextColor={Theme.color_default_font}
          selectionColor={Theme.color_hightlight}
          underlineColorAndroid="transparent"
          {...(type === 'password' && password)}
          {...InputConfig}
          secureTextEntry={inputVisible}
          onFocus={(event) => {
            this.setState({ isFocused: true });
            InputConfig?.onFocus?.(event);
          }}
          onBlur={(event) => {
            this.setState({ isFocused: false });
            InputConfig?.onBlur?.(event);
          }}
          style={[styles.field, InputConfig?.style, textInputstyle]}
        />
        {this.renderEnd()}
      </View>
    );
  }
}

const styles = Theme.createStyle({
  strip: {
    ...Theme.borderStyle.border_bottom_input,
    width: '100%',
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
  },
  focusedStrip: { borderBottomColor: Theme.color_base_ },
  field: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    ...plainField,
    fontSize: Theme.smallerIfEnlarged(20),
    color: Theme.color_theme_darker,
  },
  icon: { height: 44, paddingLeft: 12, paddingRight: 2, justifyContent: 'center' },
  code: { marginLeft: 6 },
});
