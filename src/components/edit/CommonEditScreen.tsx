import type { ReactNode } from 'react';
import { Keyboard, ScrollView, Text, View, type StyleProp, type TextInputProps, type TextStyle } from 'react-native';
import { SafeStateScreen, type NavigationScreenProps } from '../base/SafeStateScreen';
import { Toast } from '../overlay/Toast';
import { CommonHeader } from '../page/CommonHeader';
import { Screen, type ScreenProps } from '../page/Screen';
import * as Theme from '../theme/Theme';
import { toFailure, type Failure } from './failure';
import { InputItem } from './InputItem';
import { SixCharactorInput } from './SixCharactorInput';
import { SubmitButton } from './SubmitButton';
import { VerifyCode, type VerifyCodeProps } from './VerifyCode';

export interface EditConfigs extends Pick<ScreenProps, 'headerTitle' | 'onBack' | 'backKey'> {
  /** A field, six cells with a button to send the code again, or only six cells. */
  inputType?: 'text' | 'password' | 'verify-code' | 'six-charactor';
  textInputProps?: TextInputProps;
  verifyCodeConfig?: VerifyCodeProps;
  /** Without it there is no button, and a complete code is submitted automatically. */
  buttonText?: string;
  sixCharInvisible?: boolean;
  infoTitle?: string;
  infoText?: string;
  infoTextStyle?: StyleProp<TextStyle>;
}

export interface EditState {
  inputValue: string;
  /** A screen with a button sets this, normally from its own check of the value. */
  allowSubmit: boolean;
  pending: boolean;
}

/**
 * Base of the account screens with one field. A subclass provides the texts in `configs` and the request in
 * `submitPromise`; the base renders the screen and runs one submit at a time.
 */
export class CommonEditScreen<Props = NavigationScreenProps> extends SafeStateScreen<Props, EditState> {
  override state: EditState = { inputValue: '', allowSubmit: false, pending: false };

  configs: EditConfigs = {};
  /** Shown when a submit fails without a message. Without it such a failure shows nothing. */
  errorInfo?: string;
  errorHandler?: (failure: Failure) => void;

  private isSubmitting = false;

  override componentWillUnmount(): void {
    this.setUnmount();
    Keyboard.dismiss();
  }

  /** The request of the screen. The button submits without a value: the screen then reads `inputValue`. */
  submitPromise(_value?: string): Promise<unknown> {
    return Promise.resolve();
  }

  onValueChange = (inputValue: string): void => this.setState({ inputValue });

  clear = (): void => this.onValueChange('');

  onSubmit = async (value?: string, onSuccess?: () => void, onFailure?: () => void): Promise<void> => {
    if (this.isSubmitting) return;
    this.isSubmitting = true;
    await new Promise<void>((resolve) => this.setState({ pending: true }, resolve));
    const failure = await this.tryToSubmit(value);
    this.isSubmitting = false;
    if (!failure) onSuccess?.();
    else {
      Toast.hide();
      if (this.errorInfo) Toast.fail(failure.msg || this.errorInfo);
      this.errorHandler?.(failure);
      onFailure?.();
    }
    this.setStateSafely({ pending: false });
  };

  private async tryToSubmit(value?: string): Promise<Failure | undefined> {
    try {
      await this.submitPromise(value);
      return undefined;
    } catch (error) {
      return toFailure(error);
    }
  }

  renderHeader(): ReactNode {
    return <CommonHeader title={this.configs.headerTitle} untransparent />;
  }

  private renderInput(): ReactNode {
    const { buttonText, inputType, sixCharInvisible, textInputProps, verifyCodeConfig } = this.configs;
    if (inputType === 'text' || inputType === 'password') {
      const field = { ...textInputProps, value: this.state.inputValue, onChangeText: this.onValueChange };
      return <InputItem type={inputType} InputConfig={field} onClearValue={this.clear} />;
    }
    return (
      <>
        <SixCharactorInput
          valueInvisible={sixCharInvisible}
          textInputStyle={styles.digits}
          onValueChange={this.onValueChange}
          autoSubmit={buttonText ? undefined : this.onSubmit}
        />
        {inputType === 'verify-code' && (
          <View style={styles.resend}>
            <VerifyCode {...verifyCodeConfig} autoStart />
          </View>
        )}
      </>
    );
  }

  override render() {
    const { onBack, backKey, buttonText, infoText, infoTextStyle, infoTitle = '输入验证码', inputType } = this.configs;
    return (
      <Screen onBack={onBack} backKey={backKey} style={styles.screen}>
        {this.renderHeader()}
        <ScrollView contentContainerStyle={styles.form}>
          {inputType === 'verify-code' && (
            <Text role="heading" style={styles.title}>
              {infoTitle}
            </Text>
          )}
          <Text style={[Theme.commonStyles.top_view_title, infoTextStyle]}>{infoText}</Text>
          <View style={styles.input}>{this.renderInput()}</View>
          {Boolean(buttonText) && (
            <SubmitButton text={buttonText ?? ''} allow={this.state.allowSubmit} onSubmit={() => this.onSubmit()} />
          )}
        </ScrollView>
      </Screen>
    );
  }
}

const LARGE_GAP = 16;
const MEDIUM_GAP = 8;

const styles = Theme.createStyle({
  screen: { backgroundColor: Theme.color_background },
  form: {
    width: Theme.SCREEN_WIDTH,
    paddingTop: 32 + LARGE_GAP,
    paddingHorizontal: Theme.halfIfEnlarged(40),
    paddingBottom: 32,
  },
  title: {
    marginBottom: 12,
    fontSize: 28,
    lineHeight: 36,
    fontWeight: Theme.text_weight_medium,
    color: Theme.color_base_,
  },
  input: { marginTop: 2 * LARGE_GAP + MEDIUM_GAP },
  digits: { fontWeight: Theme.text_weight_medium },
  resend: { marginTop: 2 * LARGE_GAP },
});
