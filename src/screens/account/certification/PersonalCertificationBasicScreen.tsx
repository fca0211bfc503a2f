import { ScrollView, View } from 'react-native';
import type { ScreenProps } from '../../../components/base/SafeStateScreen';
import { FactRow } from '../../../components/list/FactRow';
import { Screen } from '../../../components/page/Screen';
import * as Theme from '../../../components/theme/Theme';
import { Navigator } from '../../../framework/navigation/Navigator';
import type { RouteName } from '../../../framework/navigation/routeNames';
import { CertificationBanner } from './CertificationBanner';
import { FootButton } from '../../../components/form/FootButton';
import { submitCertification } from './submitCertification';

/** Goes back to the list, or to the screen that required a certification. */
const exit = (): void => {
  const { routes = [] } = Navigator.getNavigationState();
  const list = 'ROUTES_USER_CERTIFICATION_LIST';
  Navigator.back(routes.some(({ name }) => name === list) ? list : (routes.at(-3)?.name as RouteName | undefined));
};

/** Lets the user confirm what was read on the card. */
export default function PersonalCertificationBasicScreen({
  route,
}: ScreenProps<'ROUTES_PERSONAL_CERTIFICATION_BASIC'>) {
  const { id, files = [], idCard } = route?.params ?? {};
  const { name = '', number = '' } = idCard ?? {};
  const submit = async (): Promise<void> => {
    if (await submitCertification({ type: 0, realName: name, idCard: number, file: files }, id)) exit();
  };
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
