import { CommonEditScreen, type EditConfigs } from '@/components/edit/CommonEditScreen';
import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import { accountIn } from '@/utils/validators/digits';
import { isEmailValid, isPhoneNumber } from '@/utils/validators/Validators';
import { emailField } from '../email/emailField';

/** Where somebody who forgot the password can receive a code. */
export default class RetrievePasswordEntry extends CommonEditScreen {
  override errorInfo = '验证码发送失败';
  override configs: EditConfigs = {
    headerTitle: '找回登录密码',
    inputType: 'text',
    textInputProps: {
      ...emailField.textInputProps,
      placeholder: '请输入手机号/密保邮箱',
      autoComplete: 'username',
    },
    infoText: '请填写账号绑定的手机或密保邮箱',
    buttonText: '获取验证码',
  };

  override onValueChange = (text: string): void => {
    const account = accountIn(text);
    this.setState({ inputValue: text, allowSubmit: isPhoneNumber(account) || isEmailValid(account) });
  };

  override async submitPromise(): Promise<void> {
    const login_id = accountIn(this.state.inputValue);
    Toast.loading('正在发送验证码');
    await ApiClient.account.getVerifyCode({ login_id });
    Toast.hide();
    this.page.to('ROUTES_RETRIEVE_PW_VERIFY', { login_id });
  }
}
