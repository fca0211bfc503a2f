import type { EditConfigs } from '@/components/edit/CommonEditScreen';
import { ApiClient } from '@/framework/api/ApiClient';
import { Navigator } from '@/framework/navigation/Navigator';
import type { ScreenAccepting } from '@/framework/navigation/ScreenParams';
import { isEmailValid } from '@/utils/validators/Validators';
import { SendCodeStep } from '../SendCodeStep';
import { emailField } from './emailField';

/** The e-mail that is to be bound. */
export default class EmailBindupInput extends SendCodeStep {
  override configs: EditConfigs = {
    ...emailField,
    headerTitle: '绑定密保邮箱',
    infoText: '请输入要绑定的密保邮箱',
  };
  protected readonly sentToast = ['验证码已发送至邮箱', 1.5] as const;
  protected readonly nextRoute: ScreenAccepting<{ email: string }> = 'ROUTES_EMAIL_BINDUP_VERIFY';
  /** 1 for a code to the e-mail that is bound already. */
  protected readonly lc_rules?: 1;

  protected isValid(text: string): boolean {
    return isEmailValid(text);
  }

  protected sendCode(email: string): Promise<unknown> {
    return ApiClient.account.postEmailCodeSend({ email, lc_rules: this.lc_rules });
  }

  protected openNext(email: string): void {
    Navigator.to(this.nextRoute, { email });
  }
}
