import { SCREEN_HEIGHT } from '@/components/theme/Theme';

/** The list behind the panel stays partly visible. */
export const LIST_HEIGHT = SCREEN_HEIGHT / 2.5;
