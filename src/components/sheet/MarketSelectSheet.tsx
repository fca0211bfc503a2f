import { FlatList, Text, View } from 'react-native';
import { EMarketSelectType } from '../../framework/config/enums/goods';
import type { Market } from '../../framework/api/records/stall';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { Store } from '../../framework/store/Store';
import { SafeStateComp } from '../base/SafeStateComp';
import { PressArea } from '../form/PressArea';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import { modalHide } from '../overlay/modalShow';
import { Toast } from '../overlay/Toast';
import * as Theme from '../theme/Theme';
import {
  failureText,
  loadFloors,
  loadMarkets,
  rememberFloors,
  toArea,
  type Level,
  type MarketSelectArea,
  type SiteRow,
} from './marketRows';
import { MarketTabs } from './MarketTabs';

export interface MarketSelectSheetProps {
  /** Site, market, floor, as far as they are chosen. */
  areaData?: readonly MarketSelectArea[];
  selectType?: EMarketSelectType;
  marketList: Market[];
  floorList: Market[];
  onConfirm?: (site: MarketSelectArea, market: MarketSelectArea, floor: MarketSelectArea) => void;
}

type Row = Market | SiteRow;

interface State {
  site?: MarketSelectArea;
  market?: MarketSelectArea;
  floor?: MarketSelectArea;
  siteArray: SiteRow[];
  marketArray: Market[];
  floorArray: Market[];
  focus: Level;
}

const firstFocus: readonly Level[] = ['site', 'market', 'floor', 'floor'];

const offeredSites = (selectType?: EMarketSelectType): SiteRow[] => {
  const sites = Store.get(STATEKEYS.SITE_LIST) || [];
  return selectType === EMarketSelectType.SELLER_JOIN ? sites.filter((site) => !site.forbit_seller_join) : sites;
};

const close = (): void => modalHide();

/** Where a stall is: its site, then its market there, then its floor, which ends the choice. */
export class MarketSelectSheet extends SafeStateComp<MarketSelectSheetProps, State> {
  override state: State = this.begin();

  private begin(): State {
    const { areaData = [], selectType, marketList, floorList } = this.props;
    const [site, market, floor] = areaData;
    return {
      site,
      market,
      floor,
      siteArray: offeredSites(selectType),
      marketArray: site ? marketList : [],
      floorArray: market ? floorList : [],
      focus: firstFocus[areaData.length] ?? 'floor',
    };
  }

  /** A level that can't be loaded ends the choice. */
  private load = async (list: () => Promise<Market[]>, level: '市场' | '楼层'): Promise<Market[] | undefined> => {
    Toast.loading('加载中');
    try {
      const rows = await list();
      Toast.hide();
      return rows;
    } catch (error) {
      if (!this.unmount) close();
      Toast.fail(failureText(error, level));
      return undefined;
    }
  };

  private chooseSite = async (row: SiteRow): Promise<void> => {
    const known = row.marketList?.length ? row.marketList : undefined;
    const marketArray = known ?? (await this.load(() => loadMarkets(row.zdid), '市场'));
    if (!marketArray) return;
    this.setStateSafely({
      site: toArea(row),
      market: undefined,
      floor: undefined,
      marketArray,
      floorArray: [],
      focus: 'market',
    });
  };

  private chooseMarket = async (row: Market): Promise<void> => {
    const { site } = this.state;
    if (!site) return;
    let floorArray: Market[] | undefined = row.floor;
    if (!floorArray?.length) {
      floorArray = await this.load(() => loadFloors(site.id, row.id), '楼层');
      if (!floorArray) return;
      rememberFloors(row, floorArray);
    }
    this.setStateSafely({ market: toArea(row), floor: undefined, floorArray, focus: 'floor' });
  };

  private choose = (row: Row): void => {
    const { site, market, focus } = this.state;
    if (!('market_name' in row)) void this.chooseSite(row);
    else if (focus === 'market') void this.chooseMarket(row);
    else if (site && market) {
      this.props.onConfirm?.(site, market, toArea(row));
      close();
    }
  };

  private renderRow = ({ item }: { item: Row }) => {
    const { id, areaName } = toArea(item);
    const isActive = String(this.state[this.state.focus]?.id) === String(id);
    return (
      <PressArea role="radio" aria-checked={isActive} style={styles.row} onPress={() => this.choose(item)}>
        <Text style={[styles.rowText, isActive && styles.active]}>{areaName}</Text>
        {isActive && <ZIcon type={GLYPHS.tick} size="xs" color={Theme.color_hightlight} style={styles.tick} />}
      </PressArea>
    );
  };

  override render() {
    const { focus, siteArray, marketArray, floorArray } = this.state;
    const rows: Record<Level, Row[]> = { site: siteArray, market: marketArray, floor: floorArray };
    return (
      <View style={styles.sheet}>
        <View style={styles.header}>
          <Text style={Theme.commonStyles.font_button_text}>商家所在地</Text>
          <ZIcon
            type={GLYPHS.closeCard}
            color="#999"
            size="xs"
            label="关闭"
            onPress={close}
            wrapperStyle={styles.close}
          />
        </View>
        <MarketTabs
          {...this.state}
          isSiteFixed={Boolean(this.props.areaData?.[0]?.disabled)}
          onFocus={(level) => this.setState({ focus: level })}
        />
        <FlatList
          key={focus}
          data={rows[focus]}
          extraData={this.state}
          keyExtractor={(row) => String(toArea(row).id)}
          renderItem={this.renderRow}
          showsVerticalScrollIndicator={false}
        />
      </View>
    );
  }
}

const styles = Theme.createStyle({
  sheet: {
    width: Theme.SCREEN_WIDTH,
    height: 492 + Theme.IPHONE_X_LANDSCOPE,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Theme.color_background,
  },
  header: { height: 52, alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: 8, bottom: 8, padding: 8 },
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', height: 40, paddingLeft: 16 },
  rowText: { fontSize: 14, color: '#666666' },
  active: { color: Theme.color_hightlight },
  tick: { marginHorizontal: 8 },
});
