import type { sellerRoutes } from '@/screens/seller/routes';
import type { AreaOpenings } from './AreaOpenings';

type PointsScreen = Extract<keyof typeof sellerRoutes, `ROUTES_POINTS_${string}`>;

/** The owner's busy stall, on its site. */
const stall = { shopId: 42023, siteId: 42 };

/** What a stall has for its points. */
export const pointsOpenings = (): AreaOpenings<PointsScreen> => ({
  ROUTES_POINTS_HOME: stall,
  ROUTES_POINTS_DETAILS: stall,
  ROUTES_POINTS_MY_ADS: stall,
  ROUTES_POINTS_SELECT_AD_GOOD: { ...stall, recordId: 1, adName: '首页精选好货' },
});
