import { Linking } from 'react-native';
import { Navigator } from '../../framework/navigation/Navigator';
import { isServicePage } from './platformSites';

/** Shows a page in the app's browser. The customer service on QQ needs the phone's own, which can hand over to QQ. */
export const openPage = (url: string, title?: string): void => {
  if (isServicePage(url)) Linking.openURL(url).catch((error: unknown) => console.log('客服页未打开', error));
  else Navigator.to('ROUTES_VOSK_WEBVIEW', { url, title: title || undefined });
};
