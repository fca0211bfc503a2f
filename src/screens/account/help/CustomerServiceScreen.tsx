import { Text } from 'react-native';
import { confirmCall } from '@/components/overlay/confirmCall';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { settings } from '@/framework/config/settings';
import { SettingListItem } from '@/parts/settings/SettingListItem';
import { settingStyles } from '@/parts/settings/settingStyles';
import { openCSQQ } from '@/utils/user/openCSQQ';

const { serviceQQ, servicePhone } = settings;

const contacts = [
  { title: '客服QQ：', value: serviceQQ, action: openCSQQ },
  { title: '客服热线：', value: servicePhone, action: () => confirmCall(servicePhone) },
];

/** The contacts of the platform's customer service. */
export default function CustomerServiceScreen() {
  return (
    <Screen headerTitle="联系客服" style={settingStyles.screen}>
      <Text style={styles.hours}>服务时间为：每天9:00-21:30</Text>
      {contacts.map(({ title, value, action }) => (
        <SettingListItem key={title} title={title} extraInfo={value} arrow="horizontal" onPress={action} />
      ))}
    </Screen>
  );
}

const styles = Theme.createStyle({
  hours: { ...Theme.commonStyles.font_tip_sm, height: 33, lineHeight: 33, paddingHorizontal: 16 },
});
