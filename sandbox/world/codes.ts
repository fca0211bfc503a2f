import { SMS_CODE } from './accounts';
import { area, type World } from './World';

/** Keys that a checked code gives, by the phone or e-mail they were given for. */
const passKeys = area(() => ({ byKey: new Map<string, string>(), issued: 0 }));

export const isCodeRight = (code: string | undefined): boolean => code === SMS_CODE;

export const issuePassKey = (world: World, receiver: string): string => {
  const { byKey } = passKeys(world);
  passKeys(world).issued += 1;
  const key = `pass-${passKeys(world).issued}`;
  byKey.set(key, receiver);
  return key;
};

/** True once, and only for the phone or e-mail that the key was given for. */
export const takePassKey = (world: World, key: string, receiver: string): boolean => {
  const { byKey } = passKeys(world);
  return byKey.get(key) === receiver && byKey.delete(key);
};
