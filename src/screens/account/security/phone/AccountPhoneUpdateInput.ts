import type { EditConfigs } from '@/components/edit/CommonEditScreen';
import { settingBackHandler } from '@/screens/account/login/exitLogin';
import AccountPhoneBindupInput from './AccountPhoneBindupInput';
import { phoneStep } from './phoneStep';

/** The phone that takes the place of the one bound now. */
export default class AccountPhoneUpdateInput extends AccountPhoneBindupInput {
  override configs: EditConfigs = {
    ...phoneStep,
    headerTitle: '修改手机账号',
    // The completed steps are skipped.
    onBack: () => settingBackHandler(),
    backKey: 'changePhone',
    infoText: '输入新的手机号',
  };
  protected override readonly nextRoute = 'ROUTES_ACCOUNT_PHONE_UPDATE_VERIFY';
  protected override readonly verifyTemplate = 'changePhone';
}
