import { sandbox } from '../../../../../framework/config/buildConfig';
import { settings } from '../../../../../framework/config/settings';
import { Navigator } from '../../../../../framework/navigation/Navigator';
import { ROUTES } from '../../../../../framework/navigation/routeNames';

const openPage = (path: string) => (): void =>
  Navigator.to(ROUTES.ROUTES_VOSK_WEBVIEW, { url: `${settings.mobileHost || `${sandbox}/pages`}${path}` });

/** The pages that explain the platform's discounts. */
export const openPostageDiscount = openPage('/special/y2021/youfeilijian');
export const openSpotDiscount = openPage('/special/y2022/xianhuolijian');
