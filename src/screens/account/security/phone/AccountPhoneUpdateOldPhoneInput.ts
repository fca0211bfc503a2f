import type { EditConfigs } from '@/components/edit/CommonEditScreen';
import AccountPhoneBindupInput from './AccountPhoneBindupInput';
import { phoneStep } from './phoneStep';

/** The phone that is bound now: whoever wants to change it has to receive a code there. */
export default class AccountPhoneUpdateOldPhoneInput extends AccountPhoneBindupInput {
  override configs: EditConfigs = { ...phoneStep, headerTitle: '修改手机账号', infoText: '输入当前的手机号' };
  protected override readonly nextRoute = 'ROUTES_ACCOUNT_PHONE_UPDATE_OLD_PHONE_VERIFY';
  protected override readonly verifyTemplate = 'changePhone';
  protected override readonly lc_rules = 1;

  constructor(props: AccountPhoneBindupInput['props']) {
    super(props);
    this.prefillBoundValue();
  }
}
