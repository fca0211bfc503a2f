import { ApiClient } from '../../../../framework/api/ApiClient';
import type { DropdownProps, FilterPanel } from '../../../../filters/FilterPanel';
import { AdOperationType, AdStatusMap } from '../adStatus';
import { AdFilterPanel } from './AdFilterPanel';

const customDropdown = (props: DropdownProps) => <AdFilterPanel {...props} />;

/** By what a stall's adverts can be looked through: where they stand, and whether they are to be seen. */
export const adFilters = (siteID?: number): FilterPanel[] => [
  {
    key: 'position',
    panelName: '广告位置',
    customDropdown,
    items: async () => {
      const { data } = await ApiClient.points.getAllAds({ siteID, operationType: AdOperationType.auto });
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
