import { SCREEN_HEIGHT } from '../../components/theme/Theme';

/** What stands below the bar leaves the list in sight. */
export const LIST_HEIGHT = SCREEN_HEIGHT / 2.5;
