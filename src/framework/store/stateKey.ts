declare const held: unique symbol;

/** A dotted path into the state tree that knows the type of what lies there. */
export type StateKey<Value = unknown> = string & { readonly [held]?: Value };

export const stateKey = <Value>(path: string): StateKey<Value> => path as StateKey<Value>;

/** The place of one member below a key: `below(STATEKEYS.USER_INFO, 'tel')`. */
export const below = <Value, Member extends keyof Value & (string | number)>(
  key: StateKey<Value>,
  member: Member,
): StateKey<NonNullable<Value[Member]>> => stateKey(`${key}.${member}`);
