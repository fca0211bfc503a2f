import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Toast } from '@/components/overlay/Toast';
import { Screen } from '@/components/page/Screen';
import { BrowserPage } from '@/components/web/BrowserPage';
import { Navigator } from '@/framework/navigation/Navigator';
import { isTavoUrl, isTrustedOrigin } from '@/utils/links/platformSites';
import { onOauthed, type Oauthed } from './onOauthed';

type Props = ScreenProps<'ROUTES_ALI_LOGIN'>;

interface PageMessage {
  /** 0 signed in, 1 at work, anything else a failure. */
  code?: number;
  msg?: string;
  data?: Oauthed & { tb_user_id?: string };
}

const TITLE = '旺旺账号授权';

/** The passport service ends with its answer as the text of a page. The script sends it to the app and hides it. */
const REPORT = `(function () {
  var tell = function (text) { window.ReactNativeWebView.postMessage(text); };
  var button = document.querySelector('.button-submit');
  if (button) button.addEventListener('click', function () { tell('{"code":1,"msg":"正在授权","data":{}}'); });
  var answer = document.body.querySelector('pre');
  if (answer) {
    document.documentElement.style.background = '#fff';
    document.body.style.visibility = 'hidden';
    tell(answer.textContent);
  }
})(); true;`;

const parse = (text: string): PageMessage | undefined => {
  try {
    return JSON.parse(text || '{}') as PageMessage;
  } catch {
    return undefined;
  }
};

/** The page where people sign in with their Wangwang account. */
export default class AliLoginScreen extends SafeStateScreen<Props> {
  override componentWillUnmount(): void {
    this.setUnmount();
    Toast.hide();
  }

  private onMessage = (text: string, from: string): void => {
    const message = parse(text);
    // The third party's page may report progress, but only the platform's may sign somebody in.
    if (!message || !(message.code === 0 ? isTavoUrl(from) : isTrustedOrigin(from))) return;
    const { code, msg, data } = message;
    Toast.hide();
    if (code === 1) return Toast.loading(msg, 15);
    try {
      // The record also names the Taobao account: without it, a phone would be bound to nobody's.
      if (code !== 0 || !data) throw new Error(msg);
      Toast.success('授权成功');
      onOauthed('wangwang', { tb_user_id: data.tb_user_id }, data, true);
    } catch {
      Toast.fail('授权失败');
      Navigator.back();
    }
  };

  override render() {
    const { uri = '' } = this.navigationParams;
    return (
      <Screen headerTitle={TITLE}>
        <BrowserPage url={uri} title={TITLE} script={REPORT} onMessage={this.onMessage} />
      </Screen>
    );
  }
}
