import { ApiClient } from '@/framework/api/ApiClient';
import { EOrderSource } from '@/framework/config/enums/orders';
import { getUserIp } from '@/utils/user/getUserIp';
import { checkIsMiaoShouOrder, checkIsSuperBossOrder } from '../orderChecks';
import type { PackageOfOrder } from './checkSupportPreExpressNum';
import { getKdnExpressNum } from './getKdnExpressNum';

const { TaoBaoBySG, XhsBySelf, SourcePC, SourceAPP } = EOrderSource;

const succeeded = { success: true, msg: '' };

/** Gets the waybill number of a package before it is sent, from the platform that the order came from. */
export const prepayExpressNum = async ({ pkg, order }: PackageOfOrder): Promise<{ success: boolean; msg: string }> => {
  const { source, id: voskOrderId } = order;
  if (checkIsSuperBossOrder(order)) {
    await ApiClient.orderv2.getSuperBossExpressNo({ pkgID: pkg.id });
    return succeeded;
  }
  if (source === TaoBaoBySG) {
    await ApiClient.orderv2.getTaobaoorderExpressNo({ voskOrderId });
    return succeeded;
  }
  if (checkIsMiaoShouOrder(order)) {
    await ApiClient.orderv2.getMiaoshouExpressNo({ ip: await getUserIp(), voskOrderId });
    return succeeded;
  }
  if (source === XhsBySelf) {
    await ApiClient.orderv2.getXHSOrderExpressNo({ voskOrderId });
    return succeeded;
  }
  if (source !== SourcePC && source !== SourceAPP) return { success: false, msg: '该订单来源暂不支持预支单号' };
  const { success = false, errorMsg } = await getKdnExpressNum({ packageId: pkg.id, orderInfo: order });
  return { success, msg: success ? '' : `预支单号获取失败(${errorMsg})` };
};
