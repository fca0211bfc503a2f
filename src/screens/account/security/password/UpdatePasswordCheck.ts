import type { EditConfigs } from '@/components/edit/CommonEditScreen';
import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import { PasswordStep } from './PasswordStep';

/** The current password, for people without a bound phone. */
export default class UpdatePasswordCheck extends PasswordStep {
  override errorInfo = '密码验证失败';
  override configs: EditConfigs = {
    headerTitle: '修改登录密码',
    inputType: 'password',
    textInputProps: { placeholder: '请输入当前登录密码', autoFocus: true },
    infoText: '输入当前登录密码',
    buttonText: '下一步',
  };

  override async submitPromise(): Promise<void> {
    const oldPassword = this.state.inputValue;
    await ApiClient.account.postPasswordCheck({ password: oldPassword });
    if (this.page.to('ROUTES_UPDATE_PASSWORD_CONFIRM', { oldPassword })) Toast.success('验证成功, 请输入新密码', 1.5);
  }
}
