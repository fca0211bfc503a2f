/** Goods, stalls and sites are numbers in the app: the platform writes them as texts, too. */
const numbers = new Set(
  'gid gids goods_id goodsID goodsId sid sids shop_id shopID shopId shopIDs zdid site_id siteID siteId site_ids'.split(
    ' ',
  ),
);

/** Orders and their parts are texts, as most calls write them. */
const texts = new Set(
  'order_id order_son_id order_son_ids orderID packageID packageDetailID packageDetailIDs mission_id'.split(' '),
);

const toNumber = (id: unknown): unknown => (typeof id === 'string' && /^\d{1,15}$/.test(id) ? Number(id) : id);
const toText = (id: unknown): unknown => (typeof id === 'number' ? String(id) : id);

/** A field of an answer. Its id, or each of its ids, has one type, whichever call it came with. */
export const readIds = (name: string, value: unknown): unknown => {
  const read = numbers.has(name) ? toNumber : texts.has(name) ? toText : undefined;
  if (!read) return value;
  return Array.isArray(value) ? value.map(read) : read(value);
};
