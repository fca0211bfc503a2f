import { channelMap } from '@/framework/config/enums/shareLog';
import { FilterDrawer } from '@/filters/drawer/FilterDrawer';
import type { FilterItem, FilterMap, FilterPanel } from '@/filters/FilterPanel';
import { select, selectedIn } from '@/filters/state/filterMap';
import { everything } from '@/filters/state/items';
import { closeDrawer, openDrawer } from '@/parts/drawer/openDrawer';

const channels = Array.from(channelMap, ([value, name]): FilterItem => ({
  name,
  values: [{ type: 'channel', value }],
}));

const panel: FilterPanel = {
  key: 'selectedPlatforms',
  panelName: '上款方式',
  numberOfLine: 3,
  autoCollapseLine: -1,
  maxSelected: -1,
  items: [everything, ...channels],
};

const valueOf = ({ values }: FilterItem): number => Number(values[0]?.value);

/** Filters the uploads by platform, in a drawer beside the list. Each choice is applied at once. */
export const showChannelFilter = (
  chosen: readonly number[],
  onConfirm: (platforms: readonly number[]) => unknown,
): void => {
  const applyFilters = (filters: FilterMap): unknown => onConfirm(selectedIn(filters, panel).map(valueOf));
  openDrawer(
    'shop_upload_channels',
    <FilterDrawer
      panelsOf={() => [panel]}
      filters={select(
        {},
        panel,
        channels.filter((item) => chosen.includes(valueOf(item))),
      )}
      start={{}}
      onUpdate={(filters) => void applyFilters(filters)}
      onConfirm={closeDrawer}
      confirmText="确定"
    />,
  );
};
