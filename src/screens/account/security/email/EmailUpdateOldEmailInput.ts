import type { EditConfigs } from '@/components/edit/CommonEditScreen';
import EmailBindupInput from './EmailBindupInput';
import { emailField } from './emailField';

/** The e-mail that is bound now: whoever wants to change it has to receive a code there. */
export default class EmailUpdateOldEmailInput extends EmailBindupInput {
  override configs: EditConfigs = { ...emailField, headerTitle: '修改密保邮箱', infoText: '请输入当前密保邮箱' };
  protected override readonly nextRoute = 'ROUTES_EMAIL_UPDATE_OLD_EMAIL_VERTIFY';
  protected override readonly lc_rules = 1;

  constructor(props: EmailBindupInput['props']) {
    super(props);
    this.prefillBoundValue();
  }
}
