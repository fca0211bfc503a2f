import { Text, View } from 'react-native';
import { PressArea } from '../form/PressArea';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';
import { ESite } from '@/framework/config/enums/sites';
import { Navigator } from '@/framework/navigation/Navigator';
import { childKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { SEARCH_BAND_HEIGHT } from './searchBandHeight';
import { searchBandServices } from './searchBandServices';

const HINT = '源头好货，一件起批，赚钱更轻松';

const openSearch = (): void => Navigator.to('ROUTES_SEARCH_ENTRY');

const searchImage = (): void => searchBandServices.searchImage(() => undefined);

/** Looks like a search field below a page's header, and opens the search. Hangzhou has no image search. */
export const SearchEntryBand = () => {
  const zdid = useStored(childKey(STATEKEYS.SITE_CURRENT_SITE, 'zdid'));
  return (
    <View style={styles.row}>
      <PressArea
        aria-label={`搜索商品，${HINT}`}
        hitSlop={{ top: 5, bottom: 5 }}
        onPress={openSearch}
        style={styles.box}
      >
        <ZIcon type={GLYPHS.search} size={16} color={Theme.color_default_font} />
        <Text numberOfLines={1} style={styles.hint}>
          {HINT}
        </Text>
      </PressArea>
      {zdid !== ESite.HZ && (
        <PressArea aria-label="拍照搜索" onPress={searchImage} style={styles.camera}>
          <ZIcon type={GLYPHS.searchByPicture} size={18} color={Theme.color_base_} style={styles.cameraGlyph} />
        </PressArea>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  row: { height: SEARCH_BAND_HEIGHT, backgroundColor: Theme.color_background },
  box: {
    ...Theme.Searchbar.homeSearchBar,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 12,
    paddingRight: 52,
  },
  hint: { flex: 1, marginLeft: 8, fontSize: 14, lineHeight: 20, color: Theme.color_default_font },
  camera: {
    position: 'absolute',
    top: 0,
    right: 12,
    width: 46,
    height: SEARCH_BAND_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cameraGlyph: { fontWeight: 'normal' },
});
