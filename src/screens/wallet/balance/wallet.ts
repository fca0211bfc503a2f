import { ApiClient } from '../../../framework/api/ApiClient';
import type { UserCount } from '../../../framework/api/records/user';
import { CERTIFICATION_STATUS } from '../../../framework/config/enums/orders';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { Store } from '../../../framework/store/Store';
import { askAgain } from '../../../utils/common/askAgain';
import { latestOnly } from '../../../utils/common/latestOnly';
import { toFen, toYuan } from '../../../utils/money/fen';
import { forThisUser } from '../../../utils/user/forThisUser';
import { updateWithdrawCount } from '../../../utils/user/updateWithdrawCount';

export interface Certification {
  personal_status: CERTIFICATION_STATUS;
  enterprise_status: CERTIFICATION_STATUS;
}

const { noSubmit, success } = CERTIFICATION_STATUS;

export const certificationText = ({ personal_status, enterprise_status }: Certification): string => {
  if (personal_status === success || enterprise_status === success) return '已认证';
  return personal_status === noSubmit && enterprise_status === noSubmit ? '未认证' : '认证中';
};

/** What can be paid with and withdrawn: money from before the wallet has to be moved into it first. */
export const usableYuan = ({ balance = 0, oldBalance = 0 }: Partial<UserCount> = {}): number =>
  toYuan(toFen(balance) - toFen(oldBalance));

const fetchWallet = async () => {
  const [{ data: money }, { data: accounts }, { data: certification }] = await forThisUser(
    Promise.all([
      askAgain(() => ApiClient.pay.getAccountInfo()),
      askAgain(() => ApiClient.pay.getWithdrawAccounts()),
      askAgain(() => ApiClient.identityauth.getCertificationStatus()),
    ]),
  );
  return { money, accounts: accounts.items, certification };
};

const readWallet = latestOnly(fetchWallet, ({ money, accounts }) => {
  const old = money.old?.money ?? 0;
  Store.update(STATEKEYS.USER_COUNT, {
    ...(Store.get(STATEKEYS.USER_COUNT) as UserCount),
    balance: toYuan(old + (money.account?.money ?? 0)),
    oldBalance: toYuan(old),
  });
  Store.update(STATEKEYS.USER_WITHDRAW_ACCOUNTS, accounts);
  void updateWithdrawCount();
});

/** Brings all that the wallet shows up to date. */
export const loadWallet = async (): Promise<Certification> => (await readWallet()).certification;
