import { Toast } from '../../components/overlay/Toast';
import { passLogin } from '../../utils/user/passLogin';

/** Shares a factory, or the whole directory. */
export const shareFactory = async (): Promise<void> => {
  if (await passLogin()) Toast.info('分享尚未开放');
};
