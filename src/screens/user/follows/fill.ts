import * as Theme from '../../../components/theme/Theme';

/** A placeholder in a list has no height of its own. */
export const { FILL } = Theme.createStyle({ FILL: { minHeight: Theme.SCREEN_HEIGHT * 0.6 } });
