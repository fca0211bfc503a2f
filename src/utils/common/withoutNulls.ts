/** Removes the fields that the server sends as `null`: the record's type declares them as absent. */
export const withoutNulls = <Rec extends object>(record: Rec): Rec =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined && value !== null)) as Rec;
