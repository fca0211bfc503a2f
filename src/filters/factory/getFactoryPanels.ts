import { ApiClient } from '../../framework/api/ApiClient';
import type { FactoryTypeGroup } from '../../framework/api/records/factory';
import type { FilterPanel } from '../FilterPanel';
import { getCategoryFilterPanel } from '../panels/categoryPanel';
import { otherFactoryPanels, sortFilterPanel } from './factoryPanels';
import { getCityFilterPanel } from './getCityFilterPanel';

/** Changes too rarely to be asked for again while the app runs. */
let known: readonly FactoryTypeGroup[] | undefined;

const getOffers = async (): Promise<readonly FactoryTypeGroup[]> => {
  if (known) return known;
  try {
    const { data } = await ApiClient.factory.getTypeList();
    known = data.items;
  } catch (error) {
    console.log('工厂服务未读取', error);
  }
  return known ?? [];
};

/** What lists of factories can be filtered and ordered by. Rejects when the categories can't be had. */
export const getFactoryPanels = async (
  siteId: number,
): Promise<{ main: readonly FilterPanel[]; others: readonly FilterPanel[] }> => {
  const [category, city, offers] = await Promise.all([
    getCategoryFilterPanel({ siteId, isAllowMultiple: true }),
    getCityFilterPanel(),
    getOffers(),
  ]);
  return { main: [category, ...(city ? [city] : []), sortFilterPanel], others: otherFactoryPanels(offers) };
};
