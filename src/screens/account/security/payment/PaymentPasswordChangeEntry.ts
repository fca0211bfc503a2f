import { Navigator } from '@/framework/navigation/Navigator';
import { SixDigitStep } from './SixDigitStep';

/** The current payment password. The platform checks it together with the new one. */
export default class PaymentPasswordChangeEntry extends SixDigitStep {
  override configs = this.configsFor('请填写当前支付密码', '下一步');

  override async submitPromise(): Promise<void> {
    Navigator.to('ROUTES_PAYMENT_PW_CHANGE_INPUT', { oldPassword: this.state.inputValue });
  }
}
