import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import { once } from '@/utils/common/once';
import type { FilterItem, FilterPanel } from '../FilterPanel';

const fetchLists = () =>
  Promise.all([
    once('factory cities', async () => (await ApiClient.factory.getCityList()).data.items),
    once('factory markets', async () => (await ApiClient.factory.getMarketList()).data.items),
  ]);

/** Where factories stand: cities, and below each the markets around which they gather. */
export const cityFilterPanel = {
  key: 'cityFilterPanel',
  panelName: '地区分类',
  maxSelected: -1,
  items: async (): Promise<FilterItem[]> => {
    const [cities, markets] = await fetchLists();
    return cities.map(({ cityID, cityName }) => ({
      name: cityName,
      values: [{ type: 'cityIDs', value: cityID }],
      childPanel: {
        key: `cityFilterPanel_${cityID}`,
        selectAllText: '全部地区',
        numberOfLine: 3,
        maxSelected: -1,
        items: markets
          .filter((market) => market.cityID === cityID)
          .map(({ marketID, marketName }) => ({
            name: marketName,
            values: [
              { type: 'cityIDs', value: cityID },
              { type: 'marketIDs', value: marketID },
            ],
          })),
      },
    }));
  },
};

/** With its items; undefined when they can't be loaded. */
export const getCityFilterPanel = async (): Promise<FilterPanel | undefined> => {
  try {
    return { ...cityFilterPanel, items: await cityFilterPanel.items() };
  } catch (error) {
    console.log('工厂地区未读取', error);
    Toast.fail('获取类目失败', 3);
    return undefined;
  }
};
