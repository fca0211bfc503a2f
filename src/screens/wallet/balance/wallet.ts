import { ApiClient } from '../../../framework/api/ApiClient';
import type { UserCount } from '../../../framework/api/records/user';
import { CERTIFICATION_STATUS } from '../../../framework/config/enums/orders';
import { retryOnNetworkError } from '../../../utils/common/retryOnNetworkError';
import { toFen, toYuan } from '../../../utils/money/fen';
import { forThisUser } from '../../../utils/user/forThisUser';
import { loadMoney } from '../../../utils/user/loadMoney';
import { updateWithdrawCount } from '../../../utils/user/updateWithdrawCount';
import { loadAccounts } from '../withdraw/loadAccounts';

export interface Certification {
  personal_status: CERTIFICATION_STATUS;
  enterprise_status: CERTIFICATION_STATUS;
}

const { underReview, success, fail } = CERTIFICATION_STATUS;

/** The best that can be said of the two. */
export const certificationText = ({ personal_status, enterprise_status }: Certification): string => {
  const statuses = [personal_status, enterprise_status];
  if (statuses.includes(success)) return '已认证';
  if (statuses.includes(underReview)) return '认证中';
  return statuses.includes(fail) ? '未通过' : '未认证';
};

/** The amount available for payments and withdrawals: the old balance has to be moved to the wallet first. */
export const usableYuan = ({ balance = 0, oldBalance = 0 }: Partial<UserCount> = {}): number =>
  toYuan(toFen(balance) - toFen(oldBalance));

/** Reloads everything that the wallet shows. */
export const loadWallet = async (): Promise<Certification> => {
  const [{ data: certification }] = await Promise.all([
    forThisUser(retryOnNetworkError(() => ApiClient.identityauth.getCertificationStatus())),
    loadMoney(),
    loadAccounts(),
  ]);
  void updateWithdrawCount();
  return certification;
};
