import type { ScreenProps } from '@/components/base/SafeStateScreen';
import type { EditConfigs } from '@/components/edit/CommonEditScreen';
import { ApiClient } from '@/framework/api/ApiClient';
import { changeLoginPassword } from '@/screens/account/changeUser';
import { finishChange } from '../finishChange';
import { newPasswordField, PasswordStep } from './PasswordStep';

/** The new password, after a code to the bound phone. */
export default class SetPasswordConfirm extends PasswordStep<ScreenProps<'ROUTES_SET_PASSWORD_CONFIRM'>> {
  private phone = this.props.route?.params?.phone ?? '';

  override errorInfo = '设置失败';
  override configs: EditConfigs = {
    headerTitle: '设置登录密码',
    inputType: 'password',
    textInputProps: newPasswordField,
    infoText: `请为您的账号 ${this.phone}设置登录密码`,
    buttonText: '确定保存',
  };

  override async submitPromise(): Promise<void> {
    const pass_key = this.props.route?.params?.passKey ?? '';
    const { phone } = this;
    const password = this.state.inputValue;
    await changeLoginPassword(password, () =>
      ApiClient.account.postPasswordUpdateOnVerify({ phone, password, pass_key }),
    );
    finishChange(this, '设置成功');
  }
}
