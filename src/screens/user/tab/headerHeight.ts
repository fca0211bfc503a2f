import * as Theme from '../../../components/theme/Theme';

export const headerHeight = 88;
/** With the status bar. */
export const HEADER_HEIGHT = headerHeight + Theme.TOP_OFFSET;
