import { useEffect } from 'react';
import { Image, ScrollView, Text, View } from 'react-native';
import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { PressArea } from '@/components/form/PressArea';
import { Toast } from '@/components/overlay/Toast';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import icon_nopass from '@/components/vosk-img/icon_nopass.png';
import icon_pass from '@/components/vosk-img/icon_pass.png';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { FootButton } from '@/components/form/FootButton';
import { openWithLogin } from '@/utils/user/openWithLogin';
import { endLogin, clearUser } from '../signOut';
import { cancellationStyles } from './cancellationStyles';
import { ECancellationState, obstacles } from './obstacles';

/** The account no longer exists: its data is removed from the phone even if the logout fails. */
const signOut = async (): Promise<void> => {
  Toast.loading('自动退出中', 10);
  await endLogin().catch((error: unknown) => console.log('注销后登出失败', (error as { code?: number }).code));
  clearUser();
  Store.update(STATEKEYS.LOGIN_ACCOUNT, {});
  Toast.success('退出成功', 1);
};

const goHome = (): unknown => Navigator.backToTab('Home');

const Done = () => {
  useEffect(() => void signOut(), []);
  return (
    <>
      <ScrollView style={cancellationStyles.body} contentContainerStyle={styles.page}>
        <Image source={icon_pass} style={styles.picture} />
        <Text style={styles.title}>注销成功</Text>
        <Text style={cancellationStyles.text}>当前账号已不能登录，已自动退出！</Text>
      </ScrollView>
      <FootButton text="返回首页" onPress={goHome} />
    </>
  );
};

const Failed = ({ code, msg }: { code: number; msg: string }) => {
  const obstacle = obstacles[code];
  return (
    <>
      <ScrollView style={cancellationStyles.body} contentContainerStyle={styles.page}>
        <Image source={icon_nopass} style={styles.picture} />
        <Text style={styles.title}>抱歉，无法注销账号</Text>
        <View style={styles.reason}>
          <Text style={styles.reasonText}>{`失败原因：${obstacle?.reason ?? msg}`}</Text>
          {obstacle && (
            <PressArea hitSlop={10} onPress={openWithLogin(...obstacle.leadsTo)} style={styles.action}>
              <Text style={styles.actionText}>{obstacle.action}</Text>
            </PressArea>
          )}
        </View>
        {obstacle && <Text style={styles.advice}>{`操作建议：${obstacle.advice}`}</Text>}
      </ScrollView>
      <FootButton text="返回账号设置" onPress={() => Navigator.to('ROUTES_USER_SETTING_PAGE')} />
    </>
  );
};

/** Whether the account was cancelled, and if not, why. */
export default function CancellationResultScreen({ route }: ScreenProps<'ROUTES_CANCELLATION_RESULT'>) {
  const { code = -1, msg = '' } = route?.params ?? {};
  const isDone = code === ECancellationState.OK;
  return (
    <Screen
      headerTitle="注销服务"
      headerProps={{ ...cancellationStyles.header, backIconHide: isDone }}
      // The screens below belong to the cancelled account.
      onBack={isDone ? goHome : undefined}
      style={cancellationStyles.screen}
    >
      {isDone ? <Done /> : <Failed code={code} msg={msg} />}
    </Screen>
  );
}

const styles = Theme.createStyle({
  page: { alignItems: 'center', paddingTop: 48, paddingHorizontal: 16, paddingBottom: 24 },
  picture: { width: 160, height: 154 },
  title: {
    marginTop: 16,
    fontSize: 18,
    lineHeight: 26,
    fontWeight: Theme.text_weight_medium,
    color: Theme.color_theme_darker,
  },
  reason: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', marginTop: 24 },
  reasonText: { ...Theme.commonStyles.font_base, flex: 1, lineHeight: 22 },
  action: {
    height: 24,
    marginLeft: 12,
    paddingHorizontal: 8,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.color_theme,
  },
  actionText: { fontSize: 12, fontWeight: Theme.text_weight_medium, color: Theme.color_theme },
  advice: { ...Theme.commonStyles.font_brief, alignSelf: 'stretch', marginTop: 12, lineHeight: 20 },
});
