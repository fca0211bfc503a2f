import type { AreaRoutes } from '../../framework/navigation/AreaRoutes';

declare module '../../framework/navigation/ScreenParams' {
  interface ScreenParams {
    ROUTES_QRCODE_SCAN: undefined;
  }
}

export const scanRoutes = {
  ROUTES_QRCODE_SCAN: () => import('./QrcodeScanScreen'),
} satisfies AreaRoutes;
