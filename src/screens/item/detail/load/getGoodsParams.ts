import type { ItemSku, ItemSkuLine } from '../../../../framework/api/records/goods';
import type { LoadedGoods } from '../../../../utils/item/LoadedGoods';
import type { ItemSpec } from '../GoodsPage';

type Described = Partial<Pick<LoadedGoods, 'item_no' | 'item_props_name' | 'item_input_str'>>;

const MATERIALS = '材质成分';

/** The properties the stall filled in, "pid:vid:name:value" each; values of one name share a row. */
const listedProperties = (text = ''): ItemSpec[] => {
  const values = new Map<string, string[]>();
  for (const property of text.split(';')) {
    const [, , name, value = ''] = property.split(':');
    if (name) values.set(name, [...(values.get(name) ?? []), value]);
  }
  return Array.from(values, ([attr_name, all]) => ({ attr_name, attr_value: all.join(' ') }));
};

const propertiesOfSku = (itemNo = '', lines: ItemSkuLine[] = []): ItemSpec[] => {
  const distinct = (field: 'color' | 'size'): string => [...new Set(lines.map((line) => line[field]))].join(' ').trim();
  return [
    { attr_name: '颜色', attr_value: distinct('color') || '图片色' },
    { attr_name: '尺码', attr_value: distinct('size') || '均码' },
    { attr_name: '货号', attr_value: itemNo },
  ];
};

/** Shares of cloth, such as "95%棉", stand between other free values. */
const materialsOf = ({ item_no, item_props_name = '', item_input_str = '' }: Described): ItemSpec[] => {
  if (item_props_name.includes(MATERIALS)) return [];
  const others = [item_no, '颜色分类', '尺码'].filter(Boolean) as string[];
  const shares = item_input_str
    .split(',')
    .filter((value) => value.includes('%') && !item_props_name.includes(value))
    .filter((value) => !others.some((other) => value.includes(other)));
  return shares.length > 0 ? [{ attr_name: MATERIALS, attr_value: shares.join(',') }] : [];
};

/** The rows of "宝贝参数". */
export const getGoodsParams = (goods: Described, sku?: ItemSku): ItemSpec[] => {
  const listed = listedProperties(goods.item_props_name);
  const rows = listed.length > 0 ? listed : propertiesOfSku(goods.item_no, sku?.items);
  return [...rows, ...materialsOf(goods)];
};
