import { EMarketSelectType } from '@/framework/config/enums/goods';
import type { Market } from '@/framework/api/records/stall';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { SafeStateComp } from '../base/SafeStateComp';
import { modalHide } from '../overlay/modalShow';
import { Toast } from '../overlay/Toast';
import * as Theme from '../theme/Theme';
import { LevelList } from './LevelList';
import { LevelTabs } from './LevelTabs';
import {
  failureText,
  loadFloors,
  loadMarkets,
  cacheFloors,
  toArea,
  type Level,
  type MarketSelectArea,
  type SiteRow,
} from './marketRows';
import { SheetFrame } from './SheetFrame';

export interface MarketSelectSheetProps {
  /** The site, market and floor chosen so far. */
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

const levels: readonly Level[] = ['site', 'market', 'floor'];

const selectableSites = (selectType?: EMarketSelectType): SiteRow[] => {
  const sites = Store.get(STATEKEYS.SITE_LIST) || [];
  return selectType === EMarketSelectType.SELLER_JOIN ? sites.filter((site) => !site.forbit_seller_join) : sites;
};

const close = (): void => modalHide();

/** Selects a stall's location: its site, then its market there, then its floor, which closes the sheet. */
export class MarketSelectSheet extends SafeStateComp<MarketSelectSheetProps, State> {
  override state: State = this.initialState();

  private initialState(): State {
    const { areaData = [], selectType, marketList, floorList } = this.props;
    const [site, market, floor] = areaData;
    return {
      site,
      market,
      floor,
      siteArray: selectableSites(selectType),
      marketArray: site ? marketList : [],
      floorArray: market ? floorList : [],
      focus: levels[areaData.length] ?? 'floor',
    };
  }

  /** If a level can't be loaded, the selection ends there. */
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
    const cached = row.marketList?.length ? row.marketList : undefined;
    const marketArray = cached ?? (await this.load(() => loadMarkets(row.zdid), '市场'));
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
      cacheFloors(row, floorArray);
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

  override render() {
    const { focus, siteArray, marketArray, floorArray } = this.state;
    const rows: Record<Level, Row[]> = { site: siteArray, market: marketArray, floor: floorArray };
    const chosen = levels.map((level) => this.state[level]);
    const tabs = chosen
      .filter((_area, place) => place === 0 || chosen[place - 1])
      .map((area) => ({ name: area?.areaName, isFixed: area?.disabled }));
    return (
      <SheetFrame title="商家所在地" onClose={close} style={styles.sheet}>
        <LevelTabs
          tabs={tabs}
          focus={levels.indexOf(focus)}
          onFocus={(place) => !tabs[place]?.isFixed && this.setState({ focus: levels[place] ?? focus })}
        />
        <LevelList
          key={focus}
          rows={rows[focus].map((row) => ({ id: toArea(row).id, name: toArea(row).areaName, row }))}
          chosen={this.state[focus]?.id}
          onChoose={({ row }) => this.choose(row)}
        />
      </SheetFrame>
    );
  }
}

const styles = Theme.createStyle({
  sheet: { height: 492 + Theme.IPHONE_X_LANDSCOPE, paddingBottom: 0 },
});
