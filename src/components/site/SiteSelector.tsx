/*
 * Renders the current site's name as a button leading to the site menu, and switches the current
 * site by id. Both sides meet in the store: syncCurrentSiteInfo writes an entry of the stored list
 * to the current-site key, and the button reads its name from there through useStored.
 */
import { Text, type StyleProp, type TextStyle } from 'react-native';
import type { Site } from '@/framework/api/records/site';
import { Navigator } from '@/framework/navigation/Navigator';
import { childKey } from '@/framework/store/stateKey';
import { useStored } from '@/framework/store/useStored';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { PressArea } from '../form/PressArea';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';

/** Called after the current site has changed. */
export const checkTabSite = (_zdid: Site['zdid']): void => undefined;

/** Makes a site of the stored list the current one. */
export const syncCurrentSiteInfo = (zdid: Site['zdid']): void => {
  if (Store.get(STATEKEYS.SITE_CURRENT_SITE)?.zdid === zdid) return;
  // An id that is absent from the list, or a list not stored yet, leaves the current site as it
  // was.
  const site = Store.get(STATEKEYS.SITE_LIST)?.find((item) => item.zdid === zdid);
  if (site) Store.update(STATEKEYS.SITE_CURRENT_SITE, site);
  checkTabSite(zdid);
};

/** Shows the current site and opens the site menu. */
export const SiteSelector = ({ style }: { style?: StyleProp<TextStyle> }) => {
  // An empty name falls back too, which ?? would let through as a blank button.
  const name = useStored(childKey(STATEKEYS.SITE_CURRENT_SITE, 'zd_name')) || '广州';
  return (
    <PressArea
      aria-label={`${name}，切换站点`}
      hitSlop={{ top: 5, bottom: 5 }}
      onPress={() => Navigator.to('ROUTES_SITE_MENU')}
      style={styles.button}
    >
      <Text style={[Theme.commonStyles.font_base, styles.name, style]}>{name}</Text>
      <ZIcon type={GLYPHS.down} size="xxxxs" color="#333" marginLeft={8} marginRight={16} />
    </PressArea>
  );
};

export default SiteSelector;

const styles = Theme.createStyle({
  button: { flexDirection: 'row', alignItems: 'center' },
  name: { paddingVertical: 6, paddingLeft: 16, lineHeight: 22 },
});
