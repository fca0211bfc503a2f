/** An entry of a list with a header above each day. */
export type DayRow<Row> = { kind: 'day'; key: string; name: string } | { kind: 'row'; key: string; row: Row };

/** Adds a header above the rows of each day. A day that continues on the next page has only one. */
export const dayRows = <Row>(
  rows: readonly Row[],
  dayOf: (row: Row) => { key: string; name: string },
  keyOf: (row: Row) => string,
): DayRow<Row>[] => {
  let last: string | undefined;
  return rows.flatMap((row): DayRow<Row>[] => {
    const day = dayOf(row);
    const entry: DayRow<Row> = { kind: 'row', key: keyOf(row), row };
    if (day.key === last) return [entry];
    last = day.key;
    return [{ kind: 'day', key: `day ${day.key}`, name: day.name }, entry];
  });
};
