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

const { noSubmit, success } = CERTIFICATION_STATUS;

export const certificationText = ({ personal_status, enterprise_status }: Certification): string => {
  if (personal_status === success || enterprise_status === success) return '已认证';
  return personal_status === noSubmit && enterprise_status === noSubmit ? '未认证' : '认证中';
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
