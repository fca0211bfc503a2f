import type { UnsentMessage } from '../../../../framework/api/records/chat';
import { Store } from '../../../../framework/store/Store';
import { STATEKEYS } from '../../../../framework/store/stateKeys';

const all = (): Record<string, UnsentMessage[]> => Store.get(STATEKEYS.USER_CHAT_UNSENT) ?? {};

/** What was sent to an account and may not have arrived. The phone keeps it until that is known. */
export const unsentTo = (account: string): UnsentMessage[] => all()[account] ?? [];

const write = (account: string, messages: readonly UnsentMessage[]): void => {
  const { [account]: _former, ...others } = all();
  Store.update(STATEKEYS.USER_CHAT_UNSENT, messages.length > 0 ? { ...others, [account]: [...messages] } : others);
};

/** A message that is kept already is changed where it stands. */
export const saveUnsent = (account: string, message: UnsentMessage): void => {
  const kept = unsentTo(account);
  const isKnown = kept.some(({ id }) => id === message.id);
  write(account, isKnown ? kept.map((one) => (one.id === message.id ? message : one)) : [...kept, message]);
};

export const removeUnsent = (account: string, ids: readonly string[]): void => {
  const left = unsentTo(account).filter(({ id }) => !ids.includes(id));
  if (left.length < unsentTo(account).length) write(account, left);
};
