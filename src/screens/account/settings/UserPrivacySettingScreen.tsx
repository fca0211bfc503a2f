import { useEffect, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { Toggle } from '../../../components/form/Toggle';
import { Screen } from '../../../components/page/Screen';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { Store } from '../../../framework/store/Store';
import { useStored } from '../../../framework/store/useStored';
import { SettingListItem } from '../../../parts/settings/SettingListItem';
import { settingStyles } from '../../../parts/settings/settingStyles';
import { deviceInfo } from '../../../platform/device';
import { permissions } from '../../../platform/permissions';
import { ANDROID, IOS, type Permission } from '../../../platform/permissions/names';
import { check } from '../../../utils/permissions/check';
import { openSettings } from '../../../utils/permissions/dialogs';

interface Facility {
  title: string;
  permission: Permission;
}

const isIPhone = deviceInfo.os === 'ios';

const facilities: readonly Facility[] = [
  { title: '允许Tavo访问相机', permission: isIPhone ? IOS.CAMERA : ANDROID.CAMERA },
  { title: '允许Tavo访问通讯录', permission: isIPhone ? IOS.CONTACTS : ANDROID.READ_CONTACTS },
  { title: '允许Tavo访问相册', permission: isIPhone ? IOS.PHOTO_LIBRARY : ANDROID.WRITE_EXTERNAL_STORAGE },
];

const RECOMMENDATION = '个性化推荐';

/** Whether it is granted, without a word about one that isn't. */
const isGranted = (permission: Permission): Promise<boolean> =>
  permissions.check(permission).then(
    (status) => status === 'granted',
    () => false,
  );

/** The permissions that are granted, looked at again whenever the user comes back from the system's settings. */
const useGranted = (): readonly Permission[] => {
  const [granted, setGranted] = useState<readonly Permission[]>([]);
  const appState = useStored(STATEKEYS.APP_STATE) ?? 'active';
  const hasAsked = useRef(false);
  useEffect(() => {
    if (appState !== 'active') return undefined;
    const ask = hasAsked.current ? isGranted : check;
    hasAsked.current = true;
    let isLate = false;
    const look = async (): Promise<void> => {
      const found: Permission[] = [];
      // One after the other: each may have something to say.
      for (const { permission } of facilities) if (await ask(permission)) found.push(permission);
      if (!isLate) setGranted(found);
    };
    void look();
    return () => void (isLate = true);
  }, [appState]);
  return granted;
};

/** What the app may use of the phone, and whether it recommends by what the user looks at. */
export default function UserPrivacySettingScreen() {
  const granted = useGranted();
  const isPersonal = useStored(STATEKEYS.PERSONAL_SWITCH) ?? true;
  return (
    <Screen headerTitle="隐私设置" style={settingStyles.screen}>
      <ScrollView>
        {facilities.map(({ title, permission }, index) => {
          const isOn = granted.includes(permission);
          return (
            <SettingListItem
              key={title}
              title={title}
              extraInfo={isOn ? '已开启' : '去设置'}
              arrow="horizontal"
              touchable={!isOn}
              showTopBorder={index === 0}
              onPress={openSettings}
            />
          );
        })}
        <SettingListItem
          title={RECOMMENDATION}
          touchable={false}
          extraIcon={
            <Toggle
              label={RECOMMENDATION}
              isOn={isPersonal}
              onChange={(isOn) => Store.update(STATEKEYS.PERSONAL_SWITCH, isOn)}
            />
          }
        />
      </ScrollView>
    </Screen>
  );
}
