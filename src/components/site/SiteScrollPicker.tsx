import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Site } from '@/framework/api/records/site';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { SafeStateComp } from '../base/SafeStateComp';
import { PressArea } from '../form/PressArea';
import { HorizontalScroll } from '../list/HorizontalScroll';
import { Toast } from '../overlay/Toast';
import { sheetServices } from '../sheet/sheetServices';
import * as Theme from '../theme/Theme';
import { SITE_ALL } from './SITE_ALL';

type SiteId = Site['zdid'];

export interface SiteScrollPickerProps {
  /** The selected site. */
  site?: SiteId;
  showAllSelector?: boolean;
  onSitePress?: (zdid: SiteId) => void;
  /** Called only for a site other than the selected one. */
  onSiteChange?: (zdid: SiteId) => void;
  style?: StyleProp<ViewStyle>;
}

/** A row of site chips. */
@Store.connect(STATEKEYS.SITE_LIST)
export class SiteScrollPicker extends SafeStateComp<SiteScrollPickerProps> {
  override componentDidMount(): void {
    if (this.sites.every((site) => site === SITE_ALL)) void this.loadSites();
  }

  private loadSites = async (): Promise<void> => {
    try {
      await sheetServices.updateSites();
    } catch (error) {
      const { msg, message } = (error ?? {}) as { msg?: string; message?: string };
      Toast.info(msg || message || '获取站点列表失败', 1.5);
    }
  };

  private get sites(): Site[] {
    const { showAllSelector = true } = this.props;
    const sites = (Store.get(STATEKEYS.SITE_LIST) || []).filter(Boolean);
    return showAllSelector ? [SITE_ALL, ...sites] : sites;
  }

  private press = (zdid: SiteId): void => {
    const { site, onSitePress, onSiteChange } = this.props;
    onSitePress?.(zdid);
    if (zdid !== site) onSiteChange?.(zdid);
  };

  private renderChip = ({ zdid, zd_name }: Site) => {
    if (!zd_name) return null;
    const isChosen = zdid === this.props.site;
    return (
      <PressArea
        key={zdid}
        role="radio"
        aria-checked={isChosen}
        hitSlop={{ top: 10, bottom: 10 }}
        onPress={() => this.press(zdid)}
        style={styles.chip}
      >
        <Text numberOfLines={1} style={[styles.name, isChosen && styles.chosenName]}>
          {zd_name}
        </Text>
      </PressArea>
    );
  };

  override render() {
    const { sites } = this;
    if (sites.length === 0) return null;
    return (
      <View style={[styles.strip, this.props.style]}>
        <HorizontalScroll bounces={false} role="radiogroup" style={styles.list} contentContainerStyle={styles.chips}>
          {sites.map(this.renderChip)}
        </HorizontalScroll>
      </View>
    );
  }
}

const styles = Theme.createStyle({
  strip: { width: '100%', height: 40 },
  list: { backgroundColor: Theme.color_background },
  chips: { alignItems: 'center', paddingHorizontal: 8 },
  chip: {
    width: 64,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 8,
    borderWidth: 0.5,
    borderColor: '#CCCCCC',
    borderRadius: 14,
  },
  name: { fontSize: 12, color: '#666' },
  chosenName: { fontWeight: '700', color: '#333' },
});
