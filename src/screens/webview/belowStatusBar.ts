import * as Theme from '../../components/theme/Theme';

/** For pages that bring their own header. */
export const { belowStatusBar } = Theme.createStyle({
  belowStatusBar: { paddingTop: Theme.TOP_OFFSET, backgroundColor: Theme.color_background },
});
