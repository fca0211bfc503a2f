import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { Screen } from '@/components/page/Screen';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { SettingListItem } from '@/parts/settings/SettingListItem';
import { settingStyles } from '@/parts/settings/settingStyles';
import { updateUserInfo } from '@/utils/user/updateUserInfo';
import { contactFields, saveContact } from './contactFields';

/** A buyer's contact details. The phone number for signing in isn't one of them. */
export default function UserPersonalInfoScreen() {
  const user = useStored(STATEKEYS.USER_INFO) ?? {};
  // Each save sends every field: old ones would undo what was changed on another phone.
  useEffect(() => void updateUserInfo(), []);
  return (
    <Screen headerTitle="联系方式" style={settingStyles.screen}>
      <ScrollView>
        {contactFields.map((field, index) => {
          const { title, key, check: _check, ...form } = field;
          const open = (): void =>
            Navigator.to('ROUTES_USER_DATA_CHANGE', {
              ...form,
              title: `修改${title}`,
              inputValue: user[key],
              headerRightOnPress: (text: string) => saveContact(field, text),
            });
          return (
            <SettingListItem
              key={key}
              title={title}
              extraInfo={user[key]}
              arrow="horizontal"
              showTopBorder={index === 0}
              onPress={open}
            />
          );
        })}
      </ScrollView>
    </Screen>
  );
}
