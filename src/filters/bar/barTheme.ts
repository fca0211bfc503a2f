import type { TextStyle } from 'react-native';
import * as Theme from '@/components/theme/Theme';

export const DropDownMenuTheme = {
  default: 0,
  /** White on the coloured band of a hub. */
  flagship: 1,
  /** Dark, for the yellow hub. */
  supplyChain: 2,
} as const;
export type DropDownMenuTheme = (typeof DropDownMenuTheme)[keyof typeof DropDownMenuTheme];

interface BarColours {
  rest: string;
  chosen: string;
  /** Colour of the button whose panel is open, and of the background that joins it to the panel. */
  opened: string;
  tab: TextStyle['backgroundColor'];
  searchBox: TextStyle['backgroundColor'];
  searchText: string;
}

export const barColours: Record<DropDownMenuTheme, BarColours> = {
  [DropDownMenuTheme.default]: {
    rest: Theme.color_base,
    chosen: Theme.color_hightlight,
    opened: Theme.color_hightlight,
    tab: undefined,
    searchBox: Theme.color_background_gray,
    searchText: Theme.color_default_font,
  },
  [DropDownMenuTheme.flagship]: {
    rest: Theme.color_background,
    // Gold that can be read on red.
    chosen: '#FFDFA8',
    opened: Theme.color_theme,
    tab: Theme.color_background,
    searchBox: 'rgba(249, 92, 90, 1)',
    searchText: Theme.color_background,
  },
  [DropDownMenuTheme.supplyChain]: {
    rest: Theme.color_base_,
    chosen: '#000000',
    opened: '#000000',
    tab: undefined,
    searchBox: Theme.color_background_gray,
    searchText: Theme.color_default_font,
  },
};
