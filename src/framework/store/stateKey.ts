declare const valueType: unique symbol;

/** A dotted path into the state tree that knows the type of what lies there. */
export type StateKey<Value = unknown> = string & { readonly [valueType]?: Value };

export const stateKey = <Value>(path: string): StateKey<Value> => path as StateKey<Value>;

/** The key of one member of a record: `childKey(STATEKEYS.USER_INFO, 'tel')`. */
export const childKey = <Value, Member extends keyof Value & (string | number)>(
  key: StateKey<Value>,
  member: Member,
): StateKey<NonNullable<Value[Member]>> => stateKey(`${key}.${member}`);
