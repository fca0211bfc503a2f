import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import AccountPhoneBindupVerify from './AccountPhoneBindupVerify';

/** The code that was sent to the phone bound now. */
export default class AccountPhoneUpdateOldPhoneVerify extends AccountPhoneBindupVerify {
  protected override readonly verifyTemplate = 'changePhone';
  protected override readonly lc_rules = 1;
  override errorInfo = '验证失败';
  override configs = this.configsFor('修改手机账号');

  override async submitPromise(vcode = ''): Promise<void> {
    const { phone, verifyTemplate: template } = this;
    Toast.loading('处理中', 10);
    await ApiClient.account.postVcodeCheck({ phone, vcode, template });
    Toast.hide();
    this.page.to('ROUTES_ACCOUNT_PHONE_UPDATE_INPUT');
  }
}
