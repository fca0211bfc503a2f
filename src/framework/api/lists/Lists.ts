/**
 * Declares the lists in a call's answer, in the same form as the answer: `{ items: [goodsRow] }` for a list of goods
 * rows, `{ sids: [] }` for plain values. Fields that contain no lists are left out.
 *
 * Servers leave out rows where there are none: `items`, what is marked as `rows`, and data that is a list. Any other list
 * is required unless it is marked otherwise: without it the answer fails, or an entry of another list is dropped.
 */
export type Lists<Data> = [Data] extends [List]
  ? Entries<Data[number]> | Mark<'orEmpty' | 'rows', Entries<Data[number]>>
  : [Extract<Data, List>] extends [never]
    ? RecordLists<Exclude<Data, Plain>>
    : Mark<'oneOf', readonly [Lists<Extract<Data, List>>, Lists<Exclude<Data, List>>]>;

type List = readonly unknown[];
type Plain = string | number | boolean | null | undefined;

type Entries<Entry> = HasLists<Entry> extends true ? readonly [Lists<Entry>] : readonly [];

/** For records whose keys only the server knows, the lists are declared once, under "*". */
type RecordLists<Data> = string extends keyof Data
  ? { readonly '*': Lists<Data[keyof Data]> }
  : {
      readonly [Name in keyof Data as HasLists<Data[Name]> extends true ? Name : never]-?: undefined extends Data[Name]
        ? Mark<'optional', Lists<Exclude<Data[Name], undefined>>>
        : Lists<Data[Name]>;
    };

/** Whether the type contains any lists. */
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

export interface Mark<Kind = 'orEmpty' | 'rows' | 'optional' | 'oneOf', Marked = unknown> {
  readonly mark: Kind;
  readonly marked: Marked;
}

/** A list that counts as empty when it is missing. */
export const orEmpty = <const Marked extends List = readonly []>(marked?: Marked): Mark<'orEmpty', Marked> => ({
  mark: 'orEmpty',
  marked: (marked ?? []) as unknown as Marked,
});

/** For rows that aren't called `items`. */
export const rows = <const Marked extends List = readonly []>(marked?: Marked): Mark<'rows', Marked> => ({
  mark: 'rows',
  marked: (marked ?? []) as unknown as Marked,
});

/** For fields that are optional in the type: they stay undefined when missing. */
export const optional = <const Marked>(marked: Marked): Mark<'optional', Marked> => ({ mark: 'optional', marked });

/** For calls that return either a list or a record, depending on the parameters. */
export const oneOf = <const List, const Rec>(list: List, record: Rec): Mark<'oneOf', readonly [List, Rec]> => ({
  mark: 'oneOf',
  marked: [list, record],
});
