import { SMS_CODE } from './accounts';
import { refuse } from './refuse';
import { area, type World } from './World';

/** How long a code can be used, in seconds. */
const CODE_LIFE = 300;

const codes = area(() => ({
  /** When a code was last sent to a phone or an e-mail. */
  sentAt: new Map<string, number>(),
  /** Keys issued for a verified code, by phone or e-mail. */
  keys: new Map<string, string>(),
  issued: 0,
}));

export const sendCode = (world: World, receiver: string): void =>
  void codes(world).sentAt.set(receiver, world.clock.now());

/** A valid code can be used once. */
export const spendCode = (world: World, receiver: string, code: string | undefined): void => {
  const { sentAt } = codes(world);
  const sent = sentAt.get(receiver);
  if (sent === undefined || code !== SMS_CODE) refuse('验证码错误');
  if (world.clock.now() - sent > CODE_LIFE) refuse('验证码已过期，请重新获取');
  sentAt.delete(receiver);
};

export const issuePassKey = (world: World, receiver: string): string => {
  const { keys } = codes(world);
  codes(world).issued += 1;
  const key = `pass-${codes(world).issued}`;
  keys.set(key, receiver);
  return key;
};

/** Returns true once, and only for the phone or e-mail that the key was issued for. */
export const consumePassKey = (world: World, key: string, receiver: string): boolean => {
  const { keys } = codes(world);
  return keys.get(key) === receiver && keys.delete(key);
};

/** Whether a code for this phone or e-mail was verified. */
export const hasPassKey = (world: World, receiver: string): boolean =>
  [...codes(world).keys.values()].includes(receiver);

export const dropPassKeys = (world: World, receiver: string): void => {
  const { keys } = codes(world);
  for (const [key, owner] of keys) if (owner === receiver) keys.delete(key);
};
