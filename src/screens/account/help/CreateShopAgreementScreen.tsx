import { ScrollView, Text } from 'react-native';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { stallRules } from './stallRules';

/** The rules for stalls, to be read. */
export default function CreateShopAgreementScreen() {
  return (
    <Screen headerTitle="《Tavo档口入驻协议》" style={styles.screen}>
      <ScrollView tabIndex={0} showsVerticalScrollIndicator={false} contentContainerStyle={styles.document}>
        <Text style={styles.heading}>发布须知：</Text>
        <Text style={Theme.commonStyles.font_tip_sm_darker}>{stallRules.join('')}</Text>
      </ScrollView>
    </Screen>
  );
}

const styles = Theme.createStyle({
  screen: { backgroundColor: Theme.color_background },
  document: { padding: 16 },
  heading: { height: 55, fontSize: 16, lineHeight: 55, color: '#000000' },
});
