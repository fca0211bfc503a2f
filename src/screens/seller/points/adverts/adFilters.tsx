import { ApiClient } from '@/framework/api/ApiClient';
import type { DropdownProps, FilterPanel } from '@/filters/FilterPanel';
import { AdOperationType, AdStatusMap } from '../adStatus';
import { AdFilterPanel } from './AdFilterPanel';

const customDropdown = (props: DropdownProps) => <AdFilterPanel {...props} />;

/** The filters of a stall's adverts: their position in the app, and whether they are currently shown. */
export const adFilters = (zdid?: number): FilterPanel[] => [
  {
    key: 'position',
    panelName: '广告位置',
    customDropdown,
    items: async () => {
      const { data } = await ApiClient.points.getAllAds({ siteID: zdid, operationType: AdOperationType.auto });
      return data.items.map(({ id, adAliasName }) => ({
        name: adAliasName,
        values: [{ type: 'pointsAdvertID', value: id }],
      }));
    },
  },
  {
    key: 'status',
    panelName: '广告状态',
    customDropdown,
    items: Array.from(AdStatusMap, ([value, name]) => ({ name, values: [{ type: 'status', value }] })),
  },
];
