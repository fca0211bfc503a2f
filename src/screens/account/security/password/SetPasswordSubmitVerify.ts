import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { CommonEditScreen, type EditConfigs } from '@/components/edit/CommonEditScreen';
import { ApiClient } from '@/framework/api/ApiClient';

/** The code that was sent to the bound phone. It replaces the current password. */
export default class SetPasswordSubmitVerify extends CommonEditScreen<
  ScreenProps<'ROUTES_SET_PASSWORD_SUBMIT_VERIFY'>
> {
  private phone = this.props.route?.params?.phone ?? '';

  override errorInfo = '验证码验证失败';
  override configs: EditConfigs = {
    headerTitle: '设置登录密码',
    inputType: 'verify-code',
    infoText: `验证码已发送至 ${this.phone}`,
    verifyCodeConfig: { mobile: this.phone },
  };

  override async submitPromise(vcode = ''): Promise<void> {
    const { phone } = this;
    const { data } = await ApiClient.account.postVcodeCheck({ phone, vcode });
    this.page.to('ROUTES_SET_PASSWORD_CONFIRM', { passKey: data.pass_key, phone });
  }
}
