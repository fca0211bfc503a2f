import { promptChoice } from '.';

interface ThirdPartyAccount {
  id: string;
  name: string;
  about: string;
}

/** Lets the developer choose one of the sandbox's accounts of another firm. `server` simulates that firm's servers. */
export const chooseAccount = async (
  server: string,
  firm: string,
  name: string,
): Promise<ThirdPartyAccount | undefined> => {
  const response = await fetch(`${server}/${firm}/accounts`);
  const accounts = (await response.json()) as ThirdPartyAccount[];
  const chosen = await promptChoice(
    `沙箱：以哪个${name}账号登录？`,
    accounts.map((account) => `${account.name}（${account.about}）`),
  );
  return chosen === undefined ? undefined : accounts[chosen];
};
