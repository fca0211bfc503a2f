import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { CommonEditScreen, type EditConfigs } from '@/components/edit/CommonEditScreen';
import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import type { SmsTemplate } from '@/framework/api/records/account';
import { savePhone } from '@/utils/user/updateUserInfo';
import { changeUser } from '@/screens/account/changeUser';
import { finishChange } from '../finishChange';

/** The code that was sent to the phone which is to be bound. */
export default class AccountPhoneBindupVerify extends CommonEditScreen<
  ScreenProps<'ROUTES_ACCOUNT_PHONE_BINDUP_VERIFY'>
> {
  protected readonly phone = this.props.route?.params?.phone ?? '';
  protected readonly verifyTemplate: SmsTemplate = 'bindPhone';
  protected readonly lc_rules?: 1;

  override errorInfo = '绑定失败';
  override configs = this.configsFor('绑定手机账号');

  protected configsFor(headerTitle: string): EditConfigs {
    const { phone } = this;
    const resend = (): Promise<unknown> =>
      ApiClient.account.getSecureCode({ phone, template: this.verifyTemplate, lc_rules: this.lc_rules });
    return {
      headerTitle,
      inputType: 'verify-code',
      infoText: `验证码已发送至 ${phone}`,
      verifyCodeConfig: { onResend: resend },
    };
  }

  override async submitPromise(vcode = ''): Promise<void> {
    Toast.loading('处理中', 10);
    const { phone } = this;
    await changeUser('tel', phone, () => ApiClient.user.postPhoneBind({ phone, vcode }));
    savePhone(phone);
    finishChange(this, '绑定成功');
  }
}
