import type { CommonHeaderProps } from '../page/CommonHeader';
import * as Theme from '../theme/Theme';
import { ExtraButton } from './ExtraButton';

const withMenu = (iconColor: string) =>
  ({
    headerRight: <ExtraButton type="more" iconColor={iconColor} />,
    // The button has the room that fingers need.
    headerRightWrapperStyle: { paddingHorizontal: 0 },
  }) satisfies CommonHeaderProps;

/** For headers that end in three dots, which open the menu. */
export const menuHeader = withMenu(Theme.color_base_);

/** The same over a picture. */
export const lightMenuHeader = withMenu(Theme.color_background);
