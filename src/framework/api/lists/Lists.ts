/**
 * What a call's line says about the lists of its answer, written like the answer itself: `{ items: [goodsRow] }` for a
 * list of goods rows, `{ sids: [] }` for plain values. Everything that is no list is left out. A list must be there
 * unless a mark says otherwise: an answer without it fails, and an entry without it is left out of its own list.
 */
export type Lists<Data> = [Data] extends [List]
  ? Entries<Data[number]> | Mark<'orEmpty', Entries<Data[number]>>
  : [Extract<Data, List>] extends [never]
    ? RecordLists<Exclude<Data, Plain>>
    : Mark<'oneOf', readonly [Lists<Extract<Data, List>>, Lists<Exclude<Data, List>>]>;

type List = readonly unknown[];
type Plain = string | number | boolean | null | undefined;

type Entries<Entry> = HasLists<Entry> extends true ? readonly [Lists<Entry>] : readonly [];

/** Lists under keys that only the server knows are named once, under "*". */
type RecordLists<Data> = string extends keyof Data
  ? { readonly '*': Lists<Data[keyof Data]> }
  : {
      readonly [Name in keyof Data as HasLists<Data[Name]> extends true ? Name : never]-?: undefined extends Data[Name]
        ? Mark<'optional', Lists<Exclude<Data[Name], undefined>>>
        : Lists<Data[Name]>;
    };

/** Whether there is anything to name. */
export type HasLists<Data> = unknown extends Data
  ? false
  : [Extract<Data, List>] extends [never]
    ? HoldsLists<Exclude<Data, Plain>>
    : true;

type HoldsLists<Data> = [Data] extends [never]
  ? false
  : true extends { [Name in keyof Data]-?: HasLists<Data[Name]> }[keyof Data]
    ? true
    : false;

export interface Mark<Kind = 'orEmpty' | 'optional' | 'oneOf', Marked = unknown> {
  readonly mark: Kind;
  readonly marked: Marked;
}

/** A list that is taken for empty where it is missing. */
export const orEmpty = <const Marked extends List = readonly []>(marked?: Marked): Mark<'orEmpty', Marked> => ({
  mark: 'orEmpty',
  marked: (marked ?? []) as unknown as Marked,
});

/** What the type marks with "?": it stays away where it is missing. */
export const optional = <const Marked>(marked: Marked): Mark<'optional', Marked> => ({ mark: 'optional', marked });

/** For the calls that answer a list or a record, whichever they were asked for. */
export const oneOf = <const List, const Rec>(list: List, record: Rec): Mark<'oneOf', readonly [List, Rec]> => ({
  mark: 'oneOf',
  marked: [list, record],
});
