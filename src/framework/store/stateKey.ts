declare const valueType: unique symbol;

/** A dotted path into the state tree, with the type of its value. */
export type StateKey<Value = unknown> = string & { readonly [valueType]?: Value };

export const stateKey = <Value>(path: string): StateKey<Value> => path as StateKey<Value>;

/** The key of one field of a record: `childKey(STATEKEYS.USER_INFO, 'tel')`. */
export const childKey = <Value, Member extends keyof Value & (string | number)>(
  key: StateKey<Value>,
  member: Member,
): StateKey<NonNullable<Value[Member]>> => stateKey(`${key}.${member}`);
