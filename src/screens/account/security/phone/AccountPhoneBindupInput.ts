import type { EditConfigs } from '@/components/edit/CommonEditScreen';
import { ApiClient } from '@/framework/api/ApiClient';
import type { SmsTemplate } from '@/framework/api/records/account';
import { Navigator } from '@/framework/navigation/Navigator';
import type { ScreenAccepting } from '@/framework/navigation/ScreenParams';
import { phoneDigits } from '@/utils/validators/digits';
import { isPhoneNumber } from '@/utils/validators/Validators';
import { SendCodeStep } from '../SendCodeStep';
import { phoneStep } from './phoneStep';

/** The phone that is to be bound. */
export default class AccountPhoneBindupInput extends SendCodeStep {
  override configs: EditConfigs = { ...phoneStep, headerTitle: '绑定手机账号', infoText: '输入要绑定的手机号' };
  protected readonly sentToast = ['验证码已发送至手机', 2] as const;
  protected readonly nextRoute: ScreenAccepting<{ phone: string }> = 'ROUTES_ACCOUNT_PHONE_BINDUP_VERIFY';
  protected readonly verifyTemplate: SmsTemplate = 'bindPhone';
  /** 1 for a code to the phone that is bound already. */
  protected readonly lc_rules?: 1;

  protected isValid(text: string): boolean {
    return isPhoneNumber(text);
  }

  protected override clean(text: string): string {
    return phoneDigits(text);
  }

  protected sendCode(phone: string): Promise<unknown> {
    return ApiClient.account.getSecureCode({ phone, template: this.verifyTemplate, lc_rules: this.lc_rules });
  }

  protected openNext(phone: string): void {
    Navigator.to(this.nextRoute, { phone });
  }
}
