import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { Navigator } from '@/framework/navigation/Navigator';
import { getPhoneNumber } from '@/utils/user/updateUserInfo';
import { SixDigitStep } from './SixDigitStep';

/** The new payment password. */
export default class PaymentPasswordChangeInput extends SixDigitStep<ScreenProps<'ROUTES_PAYMENT_PW_CHANGE_INPUT'>> {
  override configs = this.configsFor(`请为您的账号 ${getPhoneNumber()}设置新支付密码`);

  override async submitPromise(password = ''): Promise<void> {
    const { oldPassword = '' } = this.props.route?.params ?? {};
    Navigator.to('ROUTES_PAYMENT_PW_CHANGE_CONFIRM', { oldPassword, password });
  }
}
