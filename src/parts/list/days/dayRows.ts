/** What a list shows that is parted by days. */
export type DayRow<Row> = { kind: 'day'; key: string; name: string } | { kind: 'row'; key: string; row: Row };

/** Puts each day's name above its rows. A day that goes on on the next page has one name only. */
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
