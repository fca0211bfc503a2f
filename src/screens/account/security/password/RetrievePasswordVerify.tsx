import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { CommonEditScreen, type EditConfigs } from '@/components/edit/CommonEditScreen';
import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import { Navigator } from '@/framework/navigation/Navigator';
import { Header } from '@/screens/account/login/Header';

/** The code that was sent to somebody who forgot the password. */
export default class RetrievePasswordVerify extends CommonEditScreen<ScreenProps<'ROUTES_RETRIEVE_PW_VERIFY'>> {
  private login_id = this.props.route?.params?.login_id ?? '';

  override errorInfo = '绑定失败';
  override configs: EditConfigs = {
    inputType: 'verify-code',
    infoText: `验证码已发送至 ${this.login_id}`,
    verifyCodeConfig: { onResend: () => ApiClient.account.getVerifyCode({ login_id: this.login_id }) },
  };

  override async submitPromise(vcode = ''): Promise<void> {
    const { login_id } = this;
    Toast.loading('处理中');
    const { data } = await ApiClient.account.postVcodeCheck({ login_id, vcode });
    Toast.hide();
    if (this.page.to('ROUTES_RETRIEVE_PW_SUBMIT', { login_id, passKey: data.pass_key })) Toast.success('验证成功', 2);
  }

  override renderHeader() {
    return <Header extraText="帮助" onExtraPress={() => Navigator.to('ROUTES_ACCOUNT_HELPERS_MENU')} />;
  }
}
