import * as Theme from '../../../components/theme/Theme';

export const TOP_ROW = 44 + Theme.TOP_OFFSET;
/** Where the filter bar stands below the banner. */
export const BAR_TOP = 202;
export const BAR = 40;
export const CHIPS = 42;
/** How far banner and bar go up together. */
export const MoveY = BAR_TOP - TOP_ROW;
