import { chooseAccount } from '../promptChoice/chooseAccount';
import type { ThirdPartyIdentity, ShareSdk } from './types';

const CANCELLED = -1;
const DONE = 200;

const signIn = async (
  server: string,
  done: (code: number, result: ThirdPartyIdentity | string) => void,
): Promise<void> => {
  const account = await chooseAccount(server, 'qq', 'QQ').catch(() => null);
  if (account) done(DONE, { openid: account.id, accessToken: `token-${account.id}`, name: account.name });
  else done(account === null ? 0 : CANCELLED, '');
};

/** Simulates signing in: the developer chooses one of the sandbox's QQ accounts in a dialog. */
export const sandboxShareSdk = (server: string): ShareSdk => ({
  init: () => undefined,
  setConfigs: () => undefined,
  auth: (_platform, done) => void signIn(server, done),
});
