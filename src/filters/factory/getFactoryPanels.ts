import { ApiClient } from '@/framework/api/ApiClient';
import type { FactoryTypeGroup } from '@/framework/api/records/factory';
import { once } from '@/utils/common/once';
import type { FilterPanel } from '../FilterPanel';
import { categoryPanelOf, getCategoryFilterPanel } from '../panels/categoryPanel';
import { otherFactoryPanels, sortFilterPanel } from './factoryPanels';
import { cityFilterPanel, getCityFilterPanel } from './getCityFilterPanel';

/** After a failure the other filters are shown without the services. */
const fetchServices = (): Promise<readonly FactoryTypeGroup[]> =>
  once('factory types', async () => (await ApiClient.factory.getTypeList()).data.items).catch((error: unknown) => {
    console.log('工厂服务未读取', error);
    return [];
  });

/** The bar above a list of factories until its panels have loaded. */
export const firstFactoryPanels = (zdid: number): readonly FilterPanel[] => [
  categoryPanelOf({ siteId: zdid, isAllowMultiple: true }),
  cityFilterPanel,
  sortFilterPanel,
];

/** The panels that filter and sort lists of factories. */
export const getFactoryPanels = async (
  zdid: number,
): Promise<{ main: readonly FilterPanel[]; others: readonly FilterPanel[] }> => {
  const [category, city, offers] = await Promise.all([
    getCategoryFilterPanel({ siteId: zdid, isAllowMultiple: true }),
    getCityFilterPanel(),
    fetchServices(),
  ]);
  return { main: [category, ...(city ? [city] : []), sortFilterPanel], others: otherFactoryPanels(offers) };
};
