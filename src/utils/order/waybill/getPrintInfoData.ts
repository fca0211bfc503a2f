import { ApiClient } from '@/framework/api/ApiClient';
import type { CourierTemplate } from '@/framework/api/records/appConfig';
import type { OrderRecord } from '@/framework/api/records/order';
import { getPrintRemark } from './getPrintRemark';

interface Person {
  Name: string;
  Mobile: string;
  ProvinceName: string;
  CityName: string;
  ExpAreaName: string;
  Address: string;
  PostCode?: string;
}

/** The request to the waybill service. The order of the fields matters, since the text is signed. */
export interface PrintInfoData {
  ShipperCode?: string;
  OrderCode: string;
  Sender: Person;
  Receiver: Person;
  ExpType: 1;
  PayType: 1;
  TemplateSize: string;
  IsReturnPrintTemplate: 1;
  Quantity: 1;
  Commodity: [{ GoodsName: string; Goodsquantity: number }];
  Remark: string;
  CustomerName?: string;
  CustomerPwd?: string;
  MonthCode?: string;
  SendSite?: string;
}

interface Options {
  packageID: string;
  /** The number of pieces in the remark. */
  packageDetailsCount: number;
  order: OrderRecord;
  expressInfo: CourierTemplate;
  /** Replaces the remark that lists the package's contents. */
  extRemark?: string;
}

/** The only courier that requires a post code. */
const CHINA_POST = 'YZPY';
const MAX_REMARK_LENGTH = 100;

const regionNames = async (...ids: (string | number)[]) => {
  const nameOf = async (id: string | number): Promise<string> => {
    const { data } = await ApiClient.order_commonv2.getAdministrativeRegion({ ids: String(id) });
    return data.items[0]?.name ?? '';
  };
  const [ProvinceName = '', CityName = '', ExpAreaName = ''] = await Promise.all(ids.map(nameOf)).catch(() => []);
  return { ProvinceName, CityName, ExpAreaName };
};

const contentsOf = (packID: string, pageSize: number, remarkPrefix: string) =>
  getPrintRemark({ packID, page: 1, pageSize, remarkPrefix, limit: MAX_REMARK_LENGTH }).catch(() => ({
    remark: '',
    total: 0,
  }));

export const getPrintInfoData = async (options: Options): Promise<PrintInfoData> => {
  const { packageID, packageDetailsCount, order, expressInfo, extRemark } = options;
  const { code, template = '76_130', remarkPrefix, customerName, customerPwd, monthCode, sendSite } = expressInfo;
  const { data: team } = await ApiClient.warehouse.getTeam({ id: order.serviceTeamID });
  const [teamRegion, receiverRegion, contents] = await Promise.all([
    regionNames(team.deliveryProvince, team.deliveryCity, team.deliveryDistrict),
    regionNames(order.province, order.city, order.district),
    extRemark ? { remark: extRemark, total: 0 } : contentsOf(packageID, packageDetailsCount, order.code),
  ]);
  const hasSender = Boolean(order.sender && order.senderMobile);
  const postCode = code === CHINA_POST && { PostCode: '000000' };
  return {
    ShipperCode: code,
    OrderCode: packageID,
    Sender: {
      Name: hasSender ? order.sender : team.deliveryContact,
      Mobile: hasSender ? order.senderMobile : team.deliveryPhone,
      ...teamRegion,
      Address: team.deliveryAddress,
      ...postCode,
    },
    Receiver: {
      Name: order.receiver,
      Mobile: order.receiverMobile,
      ...receiverRegion,
      Address: order.receiveAddress,
      ...postCode,
    },
    ExpType: 1,
    PayType: 1,
    TemplateSize: template.split('_')[1] ?? '',
    IsReturnPrintTemplate: 1,
    Quantity: 1,
    Commodity: [{ GoodsName: '衣服', Goodsquantity: contents.total }],
    Remark: remarkPrefix ? `${remarkPrefix} ${contents.remark}` : contents.remark,
    ...(customerName && { CustomerName: customerName }),
    ...(customerPwd && { CustomerPwd: customerPwd }),
    ...(monthCode && { MonthCode: monthCode }),
    ...(sendSite && { SendSite: sendSite }),
  };
};
