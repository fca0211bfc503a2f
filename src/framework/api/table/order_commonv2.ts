import type { Address, AnalysedAddress, NewAddress, Region } from '../records/address';
import type { ReturnNoticeEntry } from '../records/afterSale';
import type { Items, Page, PageQuery } from '../records/paging';
import type { SendTypeItem } from '../records/team';
import { get, post, readingTextIds, type NoData, type NoParams } from './entry';

type AddressParams = Partial<PageQuery> & { type: Address['type']; name?: string; mobile?: string };
/** The regions within a region ("0": the provinces), or the one of `ids`. */
type RegionParams = Partial<PageQuery> & { parentID?: string; ids?: string };
type SendTypeParams = { siteID: number; teamID: number; count: string };

/** Addresses, regions and settings that all orders need. */
export const order_commonv2 = {
  getAddresses: readingTextIds(
    'items.id items.cityID',
    get<AddressParams, Page<Address>>('/address/list?host=agencyorder', 8798, { items: [] }),
  ),
  deleteAddresses: post<{ ids: string[] }, NoData>('/address/delete?host=agencyorder', 8799),
  /** Extracts name, phone and address from a text. */
  analyseAddress: readingTextIds(
    'cityID',
    get<{ address: string }, AnalysedAddress>('/address/analysis?host=agencyorder', 8800),
  ),
  createAddress: readingTextIds('id cityID', post<NewAddress, Address>('/address/add?host=agencyorder', 8801)),
  updateAddress: post<NewAddress & { id: string }, NoData>('/address/update?host=agencyorder', 8803),
  getAdministrativeRegion: readingTextIds(
    'items.id',
    get<RegionParams, Items<Region>>('/list?host=adc', 8871, { items: [] }),
  ),
  getSendTypes: get<SendTypeParams, Items<SendTypeItem>>('/v/order/sendtype/get?host=agencyorder', 8815, { items: [] }),
  getSendTypeList: get<NoParams, Items<SendTypeItem>>('v.order.sendtype.find?host=agencyorder', 9057, { items: [] }),
  getReturnNotice: get<NoParams, ReturnNoticeEntry[]>('app.agency.return.info?host=regulations', 9083, []),
  getUserConfig: get<NoParams, { status: number; qualityInspectionWeb: number }>(
    'user.config.get?host=agencyorder',
    9104,
  ),
};
