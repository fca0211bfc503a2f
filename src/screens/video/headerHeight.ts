import * as Theme from '../../components/theme/Theme';

/** Of the bar that floats over the videos. */
export const headerHeight = 44 + Theme.TOP_OFFSET;
