import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import EmailBindupVerify from './EmailBindupVerify';

/** The code that was sent to the e-mail bound now. */
export default class EmailUpdateOldEmailVerify extends EmailBindupVerify {
  protected override readonly lc_rules = 1;
  override errorInfo = '验证失败';
  override configs = this.configsFor('修改密保邮箱');

  override async submitPromise(vcode = ''): Promise<void> {
    Toast.loading('处理中', 10);
    await ApiClient.account.postVcodeCheck({ login_id: this.email, vcode });
    Toast.hide();
    this.page.to('ROUTES_EMAIL_UPDATE_INPUT');
  }
}
