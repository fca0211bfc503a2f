import type { ScreenProps } from '@/components/base/SafeStateScreen';
import type { EditConfigs } from '@/components/edit/CommonEditScreen';
import { ApiClient } from '@/framework/api/ApiClient';
import { getPhoneNumber } from '@/utils/user/updateUserInfo';
import { changeLoginPassword } from '@/screens/account/changeUser';
import { finishChange } from '../finishChange';
import { newPasswordField, PasswordStep } from './PasswordStep';

/** The password that takes the place of the old one. */
export default class UpdatePasswordConfirm extends PasswordStep<ScreenProps<'ROUTES_UPDATE_PASSWORD_CONFIRM'>> {
  override errorInfo = '密码修改失败';
  override configs: EditConfigs = {
    headerTitle: '修改登录密码',
    inputType: 'password',
    textInputProps: newPasswordField,
    infoText: `请为您的账号 ${getPhoneNumber()}设置新密码`,
    buttonText: '保存修改',
  };

  override async submitPromise(): Promise<void> {
    const old_password = this.props.route?.params?.oldPassword ?? '';
    const password = this.state.inputValue;
    await changeLoginPassword(password, () => ApiClient.account.postPasswordChange({ old_password, password }));
    finishChange(this, '密码修改成功');
  }
}
