/** The records in the order of the ids; an id without a record is left out. */
export const inOrderOf = <Row>(
  ids: readonly (number | string)[],
  records: readonly Row[],
  idOf: (record: Row) => number | string,
): Row[] => {
  const byId = new Map(records.toReversed().map((record) => [String(idOf(record)), record]));
  return ids.flatMap((id) => byId.get(String(id)) ?? []);
};
