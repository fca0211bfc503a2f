import { Keyboard, ScrollView, View, type TextInputProps } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { TextInput } from '@/components/form/TextInput';
import { Alert } from '@/components/overlay/Alert';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { isValidIdCard } from '@/utils/validators/Validators';
import type { EnterpriseDetails } from '../routes';
import { CertificationBanner } from './CertificationBanner';
import { FootButton } from '@/components/form/FootButton';
import { submitCertification } from './submitCertification';

const fields: readonly (TextInputProps & { key: keyof EnterpriseDetails; placeholder: string })[] = [
  { key: 'registerNo', placeholder: '工商注册号', autoCapitalize: 'none', autoCorrect: false },
  { key: 'enterpriseName', placeholder: '企业名称' },
  { key: 'name', placeholder: '企业法人', maxLength: 100 },
  { key: 'idCardNumber', placeholder: '法人身份证号码', autoCapitalize: 'none', autoCorrect: false },
];

/** Cleaned before it is cut, since people paste these numbers with blanks and words around them. */
const clean = (key: keyof EnterpriseDetails, text: string): string => {
  if (key === 'registerNo') return text.replaceAll(/[^a-zA-Z\d]/g, '').slice(0, 18);
  return key === 'idCardNumber' ? text.replaceAll(/\s/g, '').slice(0, 18) : text;
};

/** The details of an enterprise that aren't read from its photos. */
export default class EnterpriseCertificationBasicScreen extends SafeStateScreen<
  ScreenProps<'ROUTES_ENTERPRISE_CERTIFICATION_BASIC'>,
  EnterpriseDetails
> {
  override state: EnterpriseDetails = {
    registerNo: '',
    enterpriseName: '',
    name: '',
    idCardNumber: '',
    ...this.navigationParams.details,
  };

  override componentWillUnmount(): void {
    this.setUnmount();
    this.navigationParams.keepDetails?.(this.state);
  }

  private changeText = (key: keyof EnterpriseDetails, text: string): void =>
    this.setStateSafely({ [key]: clean(key, text) } as unknown as EnterpriseDetails);

  private submit = async (): Promise<void> => {
    Keyboard.dismiss();
    const { registerNo: registrationNo, enterpriseName, name: realName, idCardNumber: idCard } = this.state;
    if (!isValidIdCard(idCard)) return Alert.alert({ message: '请正确填写身份证号码', confirmText: '确定' });
    const { id, files: file = [] } = this.navigationParams;
    const form = { type: 1, registrationNo, enterpriseName, realName, idCard, file } as const;
    await submitCertification(form, id);
    return undefined;
  };

  override render() {
    return (
      <Screen headerTitle="企业认证">
        <ScrollView>
          <CertificationBanner type={1} text="请填写以下信息" />
          <View style={styles.fields}>
            {fields.map(({ key, ...field }) => (
              <TextInput
                {...field}
                key={key}
                aria-label={field.placeholder}
                value={this.state[key]}
                onChangeText={(text) => this.changeText(key, text)}
                style={styles.field}
              />
            ))}
          </View>
        </ScrollView>
        <FootButton
          isPale
          text="确认提交"
          disabled={Object.values(this.state).some((text) => text === '')}
          onPress={this.submit}
        />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  fields: { backgroundColor: Theme.color_background },
  field: { ...Theme.borderStyle.list_item_bottom, height: 52, paddingRight: 16, fontSize: 14 },
});
