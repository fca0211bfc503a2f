import { useEffect, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { Toggle } from '@/components/form/Toggle';
import { Screen } from '@/components/page/Screen';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { useStored } from '@/framework/store/useStored';
import { SettingListItem } from '@/parts/settings/SettingListItem';
import { settingStyles } from '@/parts/settings/settingStyles';
import { deviceInfo } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { ANDROID, IOS, type Permission } from '@/platform/permissions/names';
import { check } from '@/utils/permissions/check';
import { openSettings } from '@/utils/permissions/dialogs';

interface PermissionRow {
  title: string;
  permission: Permission;
}

const isIPhone = deviceInfo.os === 'ios';

const permissionRows: readonly PermissionRow[] = [
  { title: '允许Tavo访问相机', permission: isIPhone ? IOS.CAMERA : ANDROID.CAMERA },
  { title: '允许Tavo访问通讯录', permission: isIPhone ? IOS.CONTACTS : ANDROID.READ_CONTACTS },
  { title: '允许Tavo访问相册', permission: isIPhone ? IOS.PHOTO_LIBRARY : ANDROID.WRITE_EXTERNAL_STORAGE },
];

const RECOMMENDATION = '个性化推荐';

/** Whether it is granted. Shows no dialog if not. */
const isGranted = (permission: Permission): Promise<boolean> =>
  permissions.check(permission).then(
    (status) => status === 'granted',
    () => false,
  );

/** The granted permissions, checked again when people return from the system's settings. */
const useGrantedPermissions = (): readonly Permission[] => {
  const [granted, setGranted] = useState<readonly Permission[]>([]);
  const appState = useStored(STATEKEYS.APP_STATE) ?? 'active';
  const hasChecked = useRef(false);
  useEffect(() => {
    if (appState !== 'active') return undefined;
    const checkPermission = hasChecked.current ? isGranted : check;
    hasChecked.current = true;
    let isCancelled = false;
    const checkAll = async (): Promise<void> => {
      const found: Permission[] = [];
      // One after the other: each may show a dialog.
      for (const { permission } of permissionRows) if (await checkPermission(permission)) found.push(permission);
      if (!isCancelled) setGranted(found);
    };
    void checkAll();
    return () => void (isCancelled = true);
  }, [appState]);
  return granted;
};

/** The app's permissions, and the switch for personalised recommendations. */
export default function UserPrivacySettingScreen() {
  const granted = useGrantedPermissions();
  const isPersonal = useStored(STATEKEYS.PERSONAL_SWITCH) ?? true;
  return (
    <Screen headerTitle="隐私设置" style={settingStyles.screen}>
      <ScrollView>
        {permissionRows.map(({ title, permission }, index) => {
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
