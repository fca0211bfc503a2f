import * as Theme from '@/components/theme/Theme';

export const headerHeight = 88;
/** Including the status bar. */
export const HEADER_HEIGHT = headerHeight + Theme.TOP_OFFSET;
