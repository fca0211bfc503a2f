import { Toast } from '../../components/overlay/Toast';
import { ApiClient } from '../../framework/api/ApiClient';
import type { FilterPanel } from '../FilterPanel';

type Answer<Call extends () => Promise<{ data: unknown }>> = Awaited<ReturnType<Call>>['data'];

const askCities = () => ApiClient.factory.getCityList();
const askMarkets = () => ApiClient.factory.getMarketList();

/** Both change too rarely to be asked for again while the app runs. */
const known: { cities?: Answer<typeof askCities>; markets?: Answer<typeof askMarkets> } = {};

/** Where factories stand: cities, and below each the markets around which they gather. Nothing when that fails. */
export const getCityFilterPanel = async (): Promise<FilterPanel | undefined> => {
  try {
    const cities = known.cities ? undefined : askCities().then(({ data }) => (known.cities = data));
    const markets = known.markets ? undefined : askMarkets().then(({ data }) => (known.markets = data));
    await Promise.all([cities, markets]);
  } catch (error) {
    console.log('工厂地区未读取', error);
    Toast.fail('获取类目失败', 3);
    return undefined;
  }
  const { cities, markets } = known;
  return {
    key: 'cityFilterPanel',
    panelName: '地区分类',
    maxSelected: -1,
    items: (cities?.items ?? []).map(({ cityID, cityName }) => ({
      name: cityName,
      values: [{ type: 'cityIDs', value: cityID }],
      childPanel: {
        key: `cityFilterPanel_${cityID}`,
        selectAllText: '全部地区',
        numberOfLine: 3,
        maxSelected: -1,
        items: (markets?.items ?? [])
          .filter((market) => market.cityID === cityID)
          .map(({ marketID, marketName }) => ({
            name: marketName,
            values: [
              { type: 'cityIDs', value: cityID },
              { type: 'marketIDs', value: marketID },
            ],
          })),
      },
    })),
  };
};
