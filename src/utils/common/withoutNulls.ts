/** What a server's record holds as `null` is absent, as its type says. */
export const withoutNulls = <Rec extends object>(record: Rec): Rec =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined && value !== null)) as Rec;
