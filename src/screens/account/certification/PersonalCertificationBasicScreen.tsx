import { ScrollView, View } from 'react-native';
import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { FactRow } from '@/components/list/FactRow';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { CertificationBanner } from './CertificationBanner';
import { FootButton } from '@/components/form/FootButton';
import { submitCertification } from './submitCertification';

/** Lets the user confirm what was read on the card. */
export default function PersonalCertificationBasicScreen({
  route,
}: ScreenProps<'ROUTES_PERSONAL_CERTIFICATION_BASIC'>) {
  const { id, files = [], idCard } = route?.params ?? {};
  const { name = '', number = '' } = idCard ?? {};
  const submit = () => submitCertification({ type: 0, realName: name, idCard: number, file: files }, id);
  return (
    <Screen headerTitle="个人认证">
      <ScrollView>
        <CertificationBanner type={0} text="请确认以下身份证信息" />
        <View style={styles.facts}>
          <FactRow label="姓名" value={name || '姓名'} />
          <FactRow label="身份证号码" value={number || '身份证号码'} />
        </View>
      </ScrollView>
      <FootButton text="确认提交" onPress={submit} />
    </Screen>
  );
}

const styles = Theme.createStyle({
  facts: { paddingVertical: 8, paddingHorizontal: 16, backgroundColor: Theme.color_background },
});
