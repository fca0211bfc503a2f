import type { ScreenProps } from '@/components/base/SafeStateScreen';
import type { EditConfigs } from '@/components/edit/CommonEditScreen';
import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import { handleLogged } from '@/screens/account/login/handleLogged';
import { loginBackHandler } from '@/screens/account/login/exitLogin';
import { requestLogin } from '@/screens/account/login/requestLogin';
import { newPasswordField, PasswordStep } from './PasswordStep';

/** Sets a new password for people who forgot theirs, and signs them in. */
export default class RetrievePasswordSubmit extends PasswordStep<ScreenProps<'ROUTES_RETRIEVE_PW_SUBMIT'>> {
  private login_id = this.props.route?.params?.login_id ?? '';

  override errorInfo = '设置失败';
  override configs: EditConfigs = {
    headerTitle: '设置新密码',
    inputType: 'password',
    textInputProps: newPasswordField,
    infoText: `请为您的账号 ${this.login_id}设置登录密码`,
    buttonText: '保存并登录',
  };

  override async submitPromise(): Promise<void> {
    const password = this.state.inputValue;
    const pass_key = this.props.route?.params?.passKey ?? '';
    Toast.loading('提交中', 10);
    await ApiClient.account.postPasswordReset({ login_id: this.login_id, pass_key, password });
    const isSignedIn = await this.signIn(password);
    Toast.hide();
    Toast.success(isSignedIn ? '设置成功' : '设置成功, 请进行登录', isSignedIn ? 1.5 : 1);
    if (isSignedIn) loginBackHandler();
    else this.page.back('ROUTES_ACCOUNT_ACCOUNTLOGIN');
  }

  /** The password is set already: if the login fails, people can still sign in by hand. */
  private async signIn(password: string): Promise<boolean> {
    if (!this.page.isInSight()) return false;
    try {
      const answer = await requestLogin(this.login_id, password);
      // Nobody is signed in against their will.
      if (!this.page.isInSight()) return false;
      void handleLogged(answer, { username: this.login_id });
      return true;
    } catch (error) {
      console.log('设置密码后登录失败', (error as { code?: number }).code);
      return false;
    }
  }
}
