import { ScrollView } from 'react-native';
import { VerifyCode } from '../../../components/edit/VerifyCode';
import { Screen } from '../../../components/page/Screen';
import { Navigator } from '../../../framework/navigation/Navigator';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { useStored } from '../../../framework/store/useStored';
import { SettingListItem } from '../../../parts/settings/SettingListItem';
import { settingStyles } from '../../../parts/settings/settingStyles';
import { securityRows, type SecurityRow } from './securityRows';

const open = ({ leadsTo }: SecurityRow): unknown =>
  'code' in leadsTo
    ? VerifyCode.onVerifyCodeSend({ phone: leadsTo.code, route: 'ROUTES_SET_PASSWORD_SUBMIT_VERIFY' })
    : Navigator.to(...leadsTo);

/** The menu of phone, e-mail, passwords, linked accounts and cancellation. */
export default function AccountSecurityScreen() {
  const rows = securityRows(useStored(STATEKEYS.USER_INFO) ?? {});
  return (
    <Screen headerTitle="账号安全" style={settingStyles.screen}>
      <ScrollView>
        {rows.map((row, index) => (
          <SettingListItem
            key={row.title}
            title={row.title}
            extraInfo={row.extraInfo}
            arrow="horizontal"
            showTopBorder={index === 0}
            listStyle={row.topOffset && settingStyles.topOffset}
            onPress={() => open(row)}
          />
        ))}
      </ScrollView>
    </Screen>
  );
}
