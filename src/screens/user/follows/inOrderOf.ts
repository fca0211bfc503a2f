/** The records in the order of the ids; an id without a record is left out. */
export const inOrderOf = <Row>(
  ids: readonly number[],
  records: readonly Row[],
  idOf: (record: Row) => number,
): Row[] => {
  const byId = new Map(records.toReversed().map((record) => [idOf(record), record]));
  return ids.flatMap((id) => byId.get(id) ?? []);
};
