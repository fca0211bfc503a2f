import { View } from 'react-native';
import { SafeStateScreen, type NavigationScreenProps } from '@/components/base/SafeStateScreen';
import { PressArea } from '@/components/form/PressArea';
import { ExtraButton } from '@/components/header/ExtraButton';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import type { Site } from '@/framework/api/records/site';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { openSidePanel } from '@/filters/bar/openSidePanel';
import { updateSites } from '@/utils/market/updateSites';
import { fromFilters, recordPanels, toFilters } from './records/recordFilters';
import { hasFilters, type RecordQuery } from './records/recordQuery';
import { SiteTabs } from './records/SiteTabs';
import { UploadRecordList } from './records/UploadRecordList';

interface State {
  sites: readonly Site[];
  query: RecordQuery;
  /** Counts the choices, so that choosing the same one again reloads the list. */
  reloadKey: number;
}

/** A new filter starts with the last 90 days again. */
const initialQuery = (zdid?: number): RecordQuery => ({ zdid, channels: [] });

/** Everything that the user has uploaded to shops, shared or saved to the phone. */
export default class UserUploadRecordScreen extends SafeStateScreen<NavigationScreenProps, State> {
  override state: State = { sites: Store.get(STATEKEYS.SITE_LIST) ?? [], query: initialQuery(), reloadKey: 0 };

  override componentDidMount(): void {
    if (this.state.sites.length === 0) void this.loadSites();
  }

  private async loadSites(): Promise<void> {
    this.setStateSafely({ sites: await updateSites() });
  }

  private applyQuery = (query: RecordQuery): void =>
    this.setStateSafely({ query, reloadKey: this.state.reloadKey + 1 });

  private selectSite = (zdid?: number): void => {
    if (zdid === undefined || zdid !== this.state.query.zdid) this.applyQuery(initialQuery(zdid));
  };

  private openFilter = (): void => {
    const panels = recordPanels(this.state.sites);
    openSidePanel(panels, toFilters(panels, this.state.query), (filters) =>
      this.applyQuery({ ...initialQuery(), ...fromFilters(filters) }),
    );
  };

  private search = (): void => {
    const { zdid, days } = this.state.query;
    Navigator.to('ROUTES_USER_UPLOAD_SEARCH', { zdid, start: days?.start, end: days?.end });
  };

  override render() {
    const { sites, query, reloadKey } = this.state;
    const isFiltered = hasFilters(query);
    return (
      <Screen
        headerTitle="上款记录"
        headerProps={{
          headerRight: (
            <View style={styles.actions}>
              <PressArea aria-label="搜索上款记录" onPress={this.search} style={styles.search}>
                <ZIcon type={GLYPHS.search} size={20} color={Theme.color_base_} />
              </PressArea>
              <ExtraButton type="more" />
            </View>
          ),
          headerRightWrapperStyle: styles.right,
        }}
      >
        <SiteTabs
          sites={sites}
          zdid={query.zdid}
          isFiltered={isFiltered}
          onSelect={this.selectSite}
          onFilter={this.openFilter}
        />
        <UploadRecordList
          key={reloadKey}
          query={query}
          emptyTitle="暂无上传宝贝到其他平台"
          onShowAll={isFiltered ? () => this.applyQuery(initialQuery()) : undefined}
          onDaysChange={(days) => this.applyQuery({ ...query, days })}
        />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  actions: { flexDirection: 'row', alignItems: 'center' },
  search: { height: 44, justifyContent: 'center', paddingHorizontal: 8 },
  right: { paddingHorizontal: 0 },
});
