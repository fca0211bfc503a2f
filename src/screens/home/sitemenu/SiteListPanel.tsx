import { ScrollView } from 'react-native';
import { SelectBlock } from '@/components/form/SelectBlock';
import { SelectItem } from '@/components/form/SelectItem';
import * as Theme from '@/components/theme/Theme';
import type { Province } from '@/framework/api/records/site';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { chooseSite } from './chooseSite';

/** The cities of a category, by province. */
export const SiteListPanel = ({ provinces }: { provinces: readonly Province[] }) => {
  const current = Store.get(STATEKEYS.SITE_CURRENT_SITE)?.zdid;
  return (
    <ScrollView style={styles.panel}>
      {provinces.map(({ province_id, province_name, sites }) => (
        <SelectBlock
          key={province_id}
          title={province_name}
          list={sites.map((site) => (
            <SelectItem
              key={site.zdid}
              type="deep"
              title={site.zd_name}
              active={site.zdid === current}
              onPress={() => void chooseSite(site)}
              style={styles.site}
            />
          ))}
        />
      ))}
    </ScrollView>
  );
};

/** The width of the column of categories beside the cities. */
export const MENU_WIDTH = Math.min(112, 0.42 * Theme.SCREEN_WIDTH);
const GAP = 12;
const ROOM = Theme.SCREEN_WIDTH - MENU_WIDTH - GAP;
/** Two side by side where both can be read. Each has a gap at its right. */
const SITE_WIDTH = Math.floor(ROOM / (ROOM < 180 ? 1 : 2)) - GAP;

const styles = Theme.createStyle({
  panel: { flex: 1 },
  site: { width: SITE_WIDTH, height: 32 },
});
