import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import { finishChange } from '../finishChange';
import { changePayPassword } from './changePayPassword';
import { SixDigitStep } from './SixDigitStep';

/** Repeats the new payment password, since the input is hidden. */
export default class PaymentPasswordChangeConfirm extends SixDigitStep<
  ScreenProps<'ROUTES_PAYMENT_PW_CHANGE_CONFIRM'>
> {
  override errorInfo = '修改失败, 请重试';
  override configs = this.configsFor('请再次输入新支付密码', '保存修改');

  override async submitPromise(): Promise<void> {
    const { oldPassword = '', password } = this.props.route?.params ?? {};
    const pswd = this.state.inputValue;
    if (pswd !== password) return Toast.info('两次输入的密码不一致');
    Toast.loading('处理中', 10);
    await changePayPassword(() => ApiClient.pay.changePaymentPassword({ oldPswd: oldPassword, pswd }));
    return finishChange(this, '修改成功');
  }
}
