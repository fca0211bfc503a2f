import { hide, preventAutoHideAsync } from 'expo-splash-screen';
import type { Splash } from './types';

export const splash = {
  keepVisible: () => void preventAutoHideAsync().catch(() => undefined),
  hide,
} satisfies Splash;
