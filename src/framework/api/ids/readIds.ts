/** Ids of goods, stalls and sites are numbers in the app, as are counts, although the platform also sends texts. */
const numbers = new Set(
  'gid gids goods_id goodsID goodsId sid sids shop_id shopID shopId shopIDs zdid site_id siteID siteId site_ids site count'.split(
    ' ',
  ),
);

/** Ids of orders and their parts are texts, as in most calls, and so are stalls' services and the numbers of articles. */
const texts = new Set(
  'order_id order_son_id order_son_ids orderID packageID packageDetailID packageDetailIDs mission_id service_num serviceNum shop_service_num serviceNumber item_no itemNo'.split(
    ' ',
  ),
);

const toNumber = (id: unknown): unknown => (typeof id === 'string' && /^\d{1,15}$/.test(id) ? Number(id) : id);
const toText = (id: unknown): unknown => (typeof id === 'number' ? String(id) : id);

/** Converts the ids in a field of an answer to their type, which is the same for all calls. */
export const readIds = (name: string, value: unknown): unknown => {
  const read = numbers.has(name) ? toNumber : texts.has(name) ? toText : undefined;
  if (!read) return value;
  return Array.isArray(value) ? value.map(read) : read(value);
};
