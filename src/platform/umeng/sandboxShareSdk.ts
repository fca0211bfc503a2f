import { promptChoice } from '../promptChoice';
import { chooseAccount } from '../promptChoice/chooseAccount';
import type { ThirdPartyIdentity, ShareSdk } from './types';

const CANCELLED = -1;
const DONE = 200;

const share = async (what: string, done: (code: number, message: string) => void): Promise<void> => {
  const answer = await promptChoice(`沙箱：分享“${what}”？`, ['分享']);
  if (answer === undefined) done(CANCELLED, '');
  else done(DONE, 'success');
};

const signIn = async (
  server: string,
  done: (code: number, result: ThirdPartyIdentity | string) => void,
): Promise<void> => {
  const account = await chooseAccount(server, 'qq', 'QQ').catch(() => null);
  if (account) done(DONE, { openid: account.id, accessToken: `token-${account.id}`, name: account.name });
  else done(account === null ? 0 : CANCELLED, '');
};

/**
 * Simulates sharing and signing in: the developer chooses the outcome and one of the sandbox's QQ accounts in a dialog.
 */
export const sandboxShareSdk = (server: string): ShareSdk => ({
  init: () => undefined,
  setConfigs: () => undefined,
  share: (text, _icon, _link, title, _platform, done) => void share(title || text, done),
  auth: (_platform, done) => void signIn(server, done),
});
