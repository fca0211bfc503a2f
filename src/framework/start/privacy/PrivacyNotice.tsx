import { Text, View } from 'react-native';
import { Alert } from '@/components/overlay/Alert';
import { TopView } from '@/components/overlay/TopView';
import * as Theme from '@/components/theme/Theme';
import { exitApp } from '@/platform/exit';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { EPrivacyType, privacyDocument } from '@/framework/config/privacyDocument';
import { isNeedShowPrivacyNotice } from './isNeedShowPrivacyNotice';
import { PrivacyContentWebView } from './PrivacyContentWebView';

const ACCEPT = 'MODAL_ACCEPT_PRIVACY';
const REMIND = 'MODAL_REMIND_ACCEPT_PRIVACY';
const DOCUMENT = 'MODAL_PRIVACY_CONTENT_WEBVIEW';

/** Resolves the promise of the first caller. */
let accept: ((isAccepted: true) => void) | undefined;

/** False at once if the notice isn't needed any more, otherwise true when the user has accepted. */
export const showPrivacyNotice = (): Promise<boolean | undefined> => {
  if (!isNeedShowPrivacyNotice()) return Promise.resolve(false);
  showDialog();
  if (accept) return Promise.resolve(undefined);
  return new Promise<true>((resolve) => {
    accept = resolve;
  });
};

const showDialog = (): void =>
  Alert.alert({
    modalKey: ACCEPT,
    label: '用户协议及隐私政策',
    content: <Notice />,
    cancelText: '拒绝',
    confirmText: '同意',
    onCancel: showReminder,
    onConfirm: () => {
      Store.update(STATEKEYS.TEMP_PRIVACY_NOTICE, { accept: true, time: new Date() });
      accept?.(true);
    },
  });

const showReminder = (): void =>
  Alert.alert({
    modalKey: REMIND,
    title: '提示',
    message: '您需同意《用户协议》和《隐私政策》方可使用本软件',
    cancelText: '退出',
    confirmText: '确定',
    onCancel: () => {
      exitApp();
      // iPhones don't allow an app to close itself, and Android only moves it to the background.
      void showPrivacyNotice();
    },
    onConfirm: () => void showPrivacyNotice(),
  });

const openDocument = (type: EPrivacyType): void => {
  const close = (): void => {
    void showPrivacyNotice();
    TopView.remove(DOCUMENT);
  };
  Alert.close(ACCEPT);
  TopView.set({
    name: DOCUMENT,
    element: <PrivacyContentWebView key={DOCUMENT} {...privacyDocument(type)} onBack={close} />,
  });
};

const DocumentLink = ({ type }: { type: EPrivacyType }) => (
  <Text style={styles.link} accessibilityRole="link" onPress={() => openDocument(type)}>
    {privacyDocument(type).title}
  </Text>
);

const Notice = () => (
  <View style={styles.wrapper}>
    <Text style={styles.title}>用户协议及隐私政策</Text>
    <Text style={styles.paragraph}>欢迎使用Tavo网官方APP【Tavo货源】。</Text>
    <Text style={styles.paragraph}>
      依据最新法律要求，我们更新了用户协议、隐私政策，特向您推送本提示，请您仔细阅读并充分理解相关条款。
    </Text>
    <Text style={styles.paragraph}>
      如您同意，请点击「同意」后使用我们的产品和服务，我们将尽全力保障您的个人信息安全。
    </Text>
    <Text style={styles.paragraph}>
      您可通过
      <DocumentLink type={EPrivacyType.USER_AGREEMENT} />和
      <DocumentLink type={EPrivacyType.PRIVACY_POLICY} />
      了解详细信息。
    </Text>
  </View>
);

const styles = Theme.createStyle({
  wrapper: { width: '100%', paddingHorizontal: 20, paddingTop: 24, paddingBottom: 16 },
  title: { ...Theme.commonStyles.top_view_title_bold, textAlign: 'center', marginBottom: 12 },
  paragraph: { ...Theme.commonStyles.top_view_base, color: Theme.color_base_, lineHeight: 22, marginBottom: 6 },
  link: { color: Theme.color_system_btn },
});
