import type { NavigationScreenProps } from '@/components/base/SafeStateScreen';
import { CommonEditScreen, type EditConfigs } from '@/components/edit/CommonEditScreen';
import { isSixCharactorValid } from '@/utils/validators/Validators';

/** A step of changing the payment password. */
export class SixDigitStep<Props = NavigationScreenProps> extends CommonEditScreen<Props> {
  override onValueChange = (inputValue: string): void =>
    this.setState({ inputValue, allowSubmit: isSixCharactorValid(inputValue) });

  protected configsFor(infoText: string, buttonText?: string): EditConfigs {
    return { headerTitle: '修改支付密码', inputType: 'six-charactor', sixCharInvisible: true, infoText, buttonText };
  }
}
