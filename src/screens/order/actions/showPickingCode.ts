import { Toast } from '../../../components/overlay/Toast';
import { ApiClient } from '../../../framework/api/ApiClient';
import type { PackageRecord } from '../../../framework/api/records/order';
import { toastFailure } from '../../../utils/common/toastFailure';

/** With several packages, the one that was packed last. */
export const showPickingCode = async (pkgs: readonly PackageRecord[]): Promise<void> => {
  const [latest] = pkgs.toSorted((one, other) => other.index - one.index);
  if (!latest) return Toast.info('包裹为空');
  Toast.loading('加载中', 10);
  try {
    const [{ data }, { PickCodeModal }] = await Promise.all([
      ApiClient.orderv2.getPickingCode({ id: latest.id }),
      import('./PickCodeModal'),
    ]);
    Toast.hide();
    return PickCodeModal.alert(data.code);
  } catch (error) {
    return toastFailure(error, '获取提货码信息失败');
  }
};
