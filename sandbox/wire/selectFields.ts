type Rec = Record<string, unknown>;

const isRecord = (part: unknown): part is Rec => typeof part === 'object' && part !== null && !Array.isArray(part);

/** If a call lists the fields that it needs, the rows of its answer contain only those. */
export const selectFields = (data: unknown, fields: unknown): unknown => {
  if (!Array.isArray(fields) || fields.length === 0) return data;
  const cut = (row: unknown): unknown =>
    isRecord(row) ? Object.fromEntries(Object.entries(row).filter(([name]) => fields.includes(name))) : row;
  if (Array.isArray(data)) return data.map(cut);
  return isRecord(data) && Array.isArray(data.items) ? { ...data, items: data.items.map(cut) } : data;
};
