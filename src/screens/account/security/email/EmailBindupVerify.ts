import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { CommonEditScreen, type EditConfigs } from '@/components/edit/CommonEditScreen';
import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import { changeUser } from '@/screens/account/changeUser';
import { finishChange } from '../finishChange';

/** The code that was sent to the new e-mail. */
export default class EmailBindupVerify extends CommonEditScreen<ScreenProps<'ROUTES_EMAIL_BINDUP_VERIFY'>> {
  protected readonly email = this.props.route?.params?.email ?? '';
  protected readonly lc_rules?: 1;
  protected readonly doneText: string = '绑定成功';

  override errorInfo = '绑定失败';
  override configs = this.configsFor('绑定密保邮箱');

  protected configsFor(headerTitle: string): EditConfigs {
    const { email } = this;
    return {
      headerTitle,
      inputType: 'verify-code',
      infoText: `验证码已发送至 ${email}`,
      verifyCodeConfig: {
        onResend: () => ApiClient.account.postEmailCodeSend({ email, lc_rules: this.lc_rules }),
      },
    };
  }

  override async submitPromise(vcode = ''): Promise<void> {
    Toast.loading('处理中', 10);
    const { email } = this;
    await changeUser('email', email, () => ApiClient.account.postEmailChange({ email, vcode }));
    finishChange(this, this.doneText);
  }
}
