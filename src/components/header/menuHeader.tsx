import type { CommonHeaderProps } from '../page/CommonHeader';
import * as Theme from '../theme/Theme';
import { ExtraButton } from './ExtraButton';

const withMenu = (iconColor: string) =>
  ({
    headerRight: <ExtraButton type="more" iconColor={iconColor} />,
    // The button has its own padding, for a larger touch area.
    headerRightWrapperStyle: { paddingHorizontal: 0 },
  }) satisfies CommonHeaderProps;

/** Header props with three dots on the right, which open the menu. */
export const menuHeader = withMenu(Theme.color_base_);

/** The same for headers over a picture. */
export const lightMenuHeader = withMenu(Theme.color_background);
