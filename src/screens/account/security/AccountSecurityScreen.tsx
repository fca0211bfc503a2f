import { ScrollView } from 'react-native';
import { VerifyCode } from '@/components/edit/VerifyCode';
import { Modal } from '@/components/overlay/Modal';
import { Screen } from '@/components/page/Screen';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { SettingListItem } from '@/parts/settings/SettingListItem';
import { settingStyles } from '@/parts/settings/settingStyles';
import { securityRows, type SecurityRow } from './securityRows';

const open = ({ title, leadsTo }: SecurityRow): unknown => {
  if ('code' in leadsTo)
    return VerifyCode.onVerifyCodeSend({ phone: leadsTo.code, route: 'ROUTES_SET_PASSWORD_SUBMIT_VERIFY' });
  if (!('ways' in leadsTo)) return Navigator.to(...leadsTo);
  const ways = Object.entries(leadsTo.ways).map(([text, move]) => ({ text, onPress: () => Navigator.to(...move) }));
  return Modal.showAction('', title, ways);
};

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
