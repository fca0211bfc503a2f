import type { Market } from '@/framework/api/records/stall';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { modalShow } from '../overlay/modalShow';
import { Toast } from '../overlay/Toast';
import { failureText, loadFloors, loadMarkets } from './marketRows';
import { MarketSelectSheet, type MarketSelectSheetProps } from './MarketSelectSheet';
import { sheetServices } from './sheetServices';

type Options = Omit<MarketSelectSheetProps, 'floorList' | 'marketList'>;

/** Loads the sheet's data and opens it. If a list can't be loaded, it stays empty and an error is shown. */
export const showMarketSelect = async ({ areaData = [], ...options }: Options): Promise<void> => {
  const [site, market] = areaData;
  let failure: string | undefined;

  const load = async (list: () => Promise<Market[]>, level: '市场' | '楼层'): Promise<Market[]> => {
    try {
      return await list();
    } catch (error) {
      failure ??= failureText(error, level);
      return [];
    }
  };

  const hasSites = (): boolean => Boolean(Store.get(STATEKEYS.SITE_LIST)?.length);
  if (!hasSites() || site) Toast.loading('加载中');
  if (!hasSites()) await sheetServices.updateSites();
  // `updateSites` has said why.
  if (!hasSites() && !site) return;
  const marketList = site ? await load(() => loadMarkets(site.id), '市场') : [];
  const floorList = site && market ? await load(() => loadFloors(site.id, market.id), '楼层') : [];

  // Opening a modal hides the toast, so the failure is shown afterwards.
  modalShow(
    { animationType: 'slide', maskClosable: true, contentWrapperStyle: { paddingBottom: 0 }, label: '商家所在地' },
    <MarketSelectSheet {...options} areaData={areaData} marketList={marketList} floorList={floorList} />,
  );
  if (failure) Toast.fail(failure);
};
