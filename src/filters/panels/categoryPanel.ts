import type { ItemCategory } from '@/framework/api/records/goods';
import type { FilterItem, FilterMap, FilterPanel } from '../FilterPanel';
import { getItemName } from '../state/getItemName';
import { getMainCategory, getSubCategory } from './siteLists';

/** A category chosen as a whole, and one of its parts. Requests for stalls accept only the parts. */
export const CategoryFilterType = { category: '_category', subCategory: 'main_cate_ids' } as const;

export const CategoryFilterPanelKey = 'categoryFilterPanel';

interface Options {
  siteId: number;
  isAllowMultiple?: boolean;
}

const nameOf = ({ name, display_name }: ItemCategory): string => name || display_name;

const partsOf = (child: ItemCategory): ItemCategory[] => (child.items ?? []).filter(({ cid }) => Boolean(cid));

const toItem = (name: string, type: string, cid: number): FilterItem => ({
  name,
  values: [{ type, value: String(cid) }],
});

const childrenOf = async (zdid: number, main: ItemCategory): Promise<FilterPanel> => {
  const { items: children } = await getSubCategory(zdid, main.cid);
  const key = `${CategoryFilterPanelKey}_${main.cid}`;
  return {
    key,
    panelName: main.display_name,
    selectAllText: '全部类目',
    whole: [{ type: CategoryFilterType.subCategory, value: children.flatMap(partsOf).map(({ cid }) => String(cid)) }],
    maxSelected: -1,
    items: children.map((child) => {
      const panelName = child.tag_id === 0 ? nameOf(main) : nameOf(child);
      return {
        ...toItem(panelName, CategoryFilterType.category, child.cid),
        childPanel: {
          key: `${key}_${child.cid}`,
          panelName,
          numberOfLine: 2,
          items: partsOf(child).map((part) => toItem(nameOf(part), CategoryFilterType.subCategory, part.cid)),
        },
      };
    }),
  };
};

/** The main categories of a site, each with its parts. They are loaded when the panel is opened. */
export const categoryPanelOf = ({ siteId, isAllowMultiple }: Options) => ({
  key: CategoryFilterPanelKey,
  panelName: '主营',
  ...(!isAllowMultiple && { selectAllText: '全部' }),
  maxSelected: isAllowMultiple ? -1 : 1,
  customItemName: (panel: FilterPanel, filters: FilterMap) => getItemName(panel, filters, false),
  items: async (): Promise<FilterItem[]> => {
    const { items } = await getMainCategory(siteId);
    return items.map((main) => ({
      ...toItem(main.display_name, CategoryFilterType.category, main.cid),
      childPanel: () => childrenOf(siteId, main),
    }));
  },
});

/** With its items. After a failure they are loaded when the panel is opened. */
export const getCategoryFilterPanel = async (options: Options): Promise<FilterPanel> => {
  const panel = categoryPanelOf(options);
  const items = await panel.items().catch((error: unknown) => {
    console.log('类目读取失败', error);
    return panel.items;
  });
  return { ...panel, items };
};
