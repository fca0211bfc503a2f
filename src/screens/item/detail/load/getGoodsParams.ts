import type { ItemSku, ItemSkuLine } from '@/framework/api/records/goods';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';
import type { ItemSpec } from '../GoodsPage';

/** What a stall hasn't filled in may come as `null`. */
type Described = {
  [Fact in keyof Pick<LoadedGoods, 'item_no' | 'item_props_name' | 'item_input_str'>]?: string | null;
};

const MATERIALS = '材质成分';

/** The properties the stall filled in, "pid:vid:name:value" each; values of one name share a row. */
const listedProperties = (text: string): ItemSpec[] => {
  const values = new Map<string, string[]>();
  for (const property of text.split(';')) {
    const [, , name, value = ''] = property.split(':');
    if (name) values.set(name, [...(values.get(name) ?? []), value]);
  }
  return Array.from(values, ([attr_name, all]) => ({ attr_name, attr_value: all.join(' ') }));
};

const propertiesOfSku = (itemNo: string, lines: ItemSkuLine[] = []): ItemSpec[] => {
  const distinct = (field: 'color' | 'size'): string => [...new Set(lines.map((line) => line[field]))].join(' ').trim();
  return [
    { attr_name: '颜色', attr_value: distinct('color') || '图片色' },
    { attr_name: '尺码', attr_value: distinct('size') || '均码' },
    { attr_name: '货号', attr_value: itemNo },
  ];
};

/** Shares of cloth, such as "95%棉", stand between other free values. */
const materialsOf = (itemNo: string, listed: string, free: string): ItemSpec[] => {
  if (listed.includes(MATERIALS)) return [];
  const others = [itemNo, '颜色分类', '尺码'].filter(Boolean);
  const shares = free
    .split(',')
    .filter((value) => value.includes('%') && !listed.includes(value))
    .filter((value) => !others.some((other) => value.includes(other)));
  return shares.length > 0 ? [{ attr_name: MATERIALS, attr_value: shares.join(',') }] : [];
};

/** The rows of "宝贝参数". */
export const getGoodsParams = (goods: Described, sku?: ItemSku): ItemSpec[] => {
  const itemNo = goods.item_no ?? '';
  const text = goods.item_props_name ?? '';
  const listed = listedProperties(text);
  const rows = listed.length > 0 ? listed : propertiesOfSku(itemNo, sku?.items);
  return [...rows, ...materialsOf(itemNo, text, goods.item_input_str ?? '')];
};
