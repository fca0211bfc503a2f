import type { NavigationState } from '@react-navigation/native';
import { Navigator } from './Navigator';

type Route = NavigationState['routes'][number];

const openRoutes = (): readonly Route[] => Navigator.getNavigationState().routes ?? [];
const loginIndex = (): number => openRoutes().findIndex(({ name }) => name === 'ROUTES_USER_LOGIN');

export const isLoginShown = (): boolean => loginIndex() >= 0;

/** The screen that the login was opened from, or the current one. */
export const pageBelowLogin = (): Route | undefined =>
  isLoginShown() ? openRoutes()[loginIndex() - 1] : openRoutes().at(-1);
