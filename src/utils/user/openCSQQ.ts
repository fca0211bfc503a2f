import { Toast } from '@/components/overlay/Toast';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { openApp } from '../links/openApp';

/** Opens a chat in the QQ app. */
export const openQQConnection = (url: string): Promise<void> => openApp({ name: 'QQ', url });

/** Opens the platform's customer service on QQ. */
export const openCSQQ = (): void => {
  const { url, redirectType } = Store.get(STATEKEYS.DICTIONARY_LINKS)?.cs ?? {};
  if (!url) Toast.info('缺少QQ链接', 1, null, false);
  else if (redirectType === 'web') Navigator.to('ROUTES_LINK_QQ_WEBVIEW', { url });
  else void openQQConnection(url);
};
