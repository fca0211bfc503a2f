import { withWhiteBackground, type AreaRoutes } from '../../framework/navigation/AreaRoutes';

declare module '../../framework/navigation/ScreenParams' {
  interface ScreenParams {
    ROUTES_FACTORY_LIST: undefined;
    ROUTES_FACTORY_DETAIL: { id: Id };
    ROUTES_FACTORY_ORDER: { factoryID: string };
  }
}

export const factoryRoutes = {
  ROUTES_FACTORY_LIST: () => import('./FactoryListScreen'),
  ROUTES_FACTORY_DETAIL: () => import('./FactoryDetailScreen'),
  ROUTES_FACTORY_ORDER: withWhiteBackground(() => import('./FactoryOrderScreen')),
} satisfies AreaRoutes;
