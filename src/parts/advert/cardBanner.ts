import * as Theme from '@/components/theme/Theme';

const width = Theme.SCREEN_WIDTH - 16;

/** A banner between the cards of a page. */
export const cardBanner = { width, height: (width * 180) / 718 };
