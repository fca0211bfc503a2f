import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { BrowserPage } from '@/components/web/BrowserPage';

/** The app's header already shows the title, so the page's own one is hidden. */
const HIDE_TITLE = `(function () { try {
  document.querySelector('.detail-title').style.display = 'none';
  document.querySelector('.title').style.marginTop = '0';
} catch (error) {} })(); true;`;

/** A notice that is a web page. */
export default function NotificationSystemMsgH5Screen({ route }: ScreenProps<'ROUTES_NOTIFICATION_SYSTEM_MSG_H5'>) {
  const { resource_url = '', title } = route?.params ?? {};
  const name = title || '系统消息';
  return (
    <Screen headerTitle={name} headerProps={{ style: Theme.borderStyle.border_bottom_shallow }}>
      <BrowserPage url={String(resource_url)} title={name} script={HIDE_TITLE} />
    </Screen>
  );
}
