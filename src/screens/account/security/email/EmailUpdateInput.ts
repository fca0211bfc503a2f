import type { EditConfigs } from '@/components/edit/CommonEditScreen';
import { settingBackHandler } from '@/screens/account/login/exitLogin';
import EmailBindupInput from './EmailBindupInput';
import { emailField } from './emailField';

/** The e-mail that takes the place of the one bound now. */
export default class EmailUpdateInput extends EmailBindupInput {
  override configs: EditConfigs = {
    ...emailField,
    headerTitle: '修改密保邮箱',
    // The completed steps are skipped.
    onBack: () => settingBackHandler(),
    backKey: 'changeEmail',
    infoText: '请输入新的密保邮箱',
  };
  protected override readonly nextRoute = 'ROUTES_EMAIL_UPDATE_VERIFY';
}
