import * as Theme from '../theme/Theme';
import { HeaderSearchBand, type HeaderSearchBandProps } from './HeaderSearchBand';

interface Props extends Omit<HeaderSearchBandProps, 'type' | 'backButton'> {
  /** A white field on a grey page, for lists that begin directly below. */
  isOnGrey?: boolean;
}

/** A search field below a page's header. */
export const SearchBand = ({ isOnGrey, style, textInputWrapperStyle, ...band }: Props) => (
  <HeaderSearchBand
    {...band}
    type="tab"
    style={[styles.band, isOnGrey && styles.greyBand, style]}
    textInputWrapperStyle={[styles.field, isOnGrey && styles.whiteField, textInputWrapperStyle]}
  />
);

const styles = Theme.createStyle({
  // The header above already leaves room for the status bar.
  band: { minHeight: 44, paddingTop: 0, zIndex: 0 },
  greyBand: { backgroundColor: Theme.color_background_gray },
  field: Theme.Searchbar.homeSearchBar,
  whiteField: { backgroundColor: Theme.color_background },
});
