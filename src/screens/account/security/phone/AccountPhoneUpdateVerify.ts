import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import { savePhone } from '@/utils/user/updateUserInfo';
import { changeUser } from '@/screens/account/changeUser';
import { finishChange } from '../finishChange';
import AccountPhoneBindupVerify from './AccountPhoneBindupVerify';

/** The code that was sent to the phone which takes the place of the old one. */
export default class AccountPhoneUpdateVerify extends AccountPhoneBindupVerify {
  protected override readonly verifyTemplate = 'changePhone';
  override errorInfo = '修改失败';
  override configs = this.configsFor('修改手机账号');

  override async submitPromise(vcode = ''): Promise<void> {
    Toast.loading('处理中', 10);
    const { phone } = this;
    await changeUser('tel', phone, () => ApiClient.account.postPhoneChange({ phone, vcode }));
    savePhone(phone);
    finishChange(this, '修改成功');
  }
}
