import { accountRoutes } from '../../screens/account/routes';
import { circleRoutes } from '../../screens/circle/routes';
import { factoryRoutes } from '../../screens/factory/routes';
import { homeRoutes } from '../../screens/home/routes';
import { itemRoutes } from '../../screens/item/routes';
import { legacyOrderRoutes } from '../../screens/order/legacy/routes';
import { liveRoutes } from '../../screens/live/routes';
import { messageRoutes } from '../../screens/message/routes';
import { orderRoutes } from '../../screens/order/routes';
import { scanRoutes } from '../../screens/scan/routes';
import { searchRoutes } from '../../screens/search/routes';
import { sellerRoutes } from '../../screens/seller/routes';
import { shareRoutes } from '../../screens/share/routes';
import { shopRoutes } from '../../screens/shop/routes';
import { storybookRoutes } from '../../screens/storybook/routes';
import { uploadRoutes } from '../../screens/upload/routes';
import { userRoutes } from '../../screens/user/routes';
import { videoRoutes } from '../../screens/video/routes';
import { walletRoutes } from '../../screens/wallet/routes';
import { webviewRoutes } from '../../screens/webview/routes';
import type { ScreenSource } from '../navigation/AreaRoutes';
import type { RouteName } from '../navigation/routeNames';

/** Every area brings its screens, with what they are opened with. */
export const screenSources = {
  ...accountRoutes,
  ...circleRoutes,
  ...factoryRoutes,
  ...homeRoutes,
  ...itemRoutes,
  ...legacyOrderRoutes,
  ...liveRoutes,
  ...messageRoutes,
  ...orderRoutes,
  ...scanRoutes,
  ...searchRoutes,
  ...sellerRoutes,
  ...shareRoutes,
  ...shopRoutes,
  ...storybookRoutes,
  ...uploadRoutes,
  ...userRoutes,
  ...videoRoutes,
  ...walletRoutes,
  ...webviewRoutes,
} satisfies Record<Exclude<RouteName, 'ROUTES_MAIN'>, ScreenSource>;
