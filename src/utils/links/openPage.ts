import { Linking } from 'react-native';
import { Navigator } from '@/framework/navigation/Navigator';
import { isServicePage } from './platformSites';

/** Shows a page in the app's web view. The customer service on QQ needs the phone's own browser, which can open QQ. */
export const openPage = (url: string, title?: string): void => {
  if (isServicePage(url)) Linking.openURL(url).catch((error: unknown) => console.log('客服页未打开', error));
  else Navigator.to('ROUTES_VOSK_WEBVIEW', { url, title: title || undefined });
};
