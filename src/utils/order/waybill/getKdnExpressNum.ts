import { ApiClient } from '@/framework/api/ApiClient';
import type { OrderRecord } from '@/framework/api/records/order';
import { getAppConfig } from '@/framework/config/appConfig';
import { friendlyTipsForError } from '@/utils/common/friendlyTipsForError';
import { OutcomeUnknown } from '@/utils/pending/OutcomeUnknown';
import { PendingEntry } from '@/utils/pending/PendingEntry';
import { chooseTemplate } from './chooseTemplate';
import { getPrintInfoData } from './getPrintInfoData';
import { orderWaybill } from './orderWaybill';

interface WaybillRequest {
  packageId: string;
  orderInfo: OrderRecord;
}

type Result = { success: true; errorMsg: ''; expressNo: string } | { success?: undefined; errorMsg: string };

const orderExpressNo = async ({ packageId, orderInfo }: WaybillRequest): Promise<string> => {
  const { express } = await getAppConfig();
  if (!express) throw new Error('缺少快递配置信息');
  const template = chooseTemplate(orderInfo, packageId, express);
  if (!template) throw new Error('未找到包裹快递公司对应编码');
  const { businessID, apiKey } = express.userInfoKDN ?? {};
  if (!businessID || !apiKey) throw new Error('缺少快递鸟用户认证信息');
  const waybill = await getPrintInfoData({
    packageID: packageId,
    packageDetailsCount: 1,
    order: orderInfo,
    expressInfo: template,
  });
  return orderWaybill({ ...waybill, Remark: `[预]${waybill.Remark}` }, { businessID, apiKey });
};

/**
 * Orders a waybill number for a package and saves it. `errorMsg` says why there is none; fails only with
 * `OutcomeUnknown`, if the waybill service hasn't answered.
 */
export const getKdnExpressNum = async (request: WaybillRequest): Promise<Result> => {
  const { packageId } = request;
  // Kept until the platform has it: a retry must not pay for a second waybill.
  const ordered = new PendingEntry<string>(`number of package ${packageId}`);
  try {
    const expressNo = (await ordered.read()) ?? (await orderExpressNo(request));
    await ordered.write(expressNo);
    await ApiClient.warehouse.setPackageExpressNo({ id: packageId, expressNo });
    await ordered.remove();
    return { success: true, errorMsg: '', expressNo };
  } catch (error) {
    if (error instanceof OutcomeUnknown) throw error;
    return { errorMsg: friendlyTipsForError(error, '系统异常') ?? '' };
  }
};
