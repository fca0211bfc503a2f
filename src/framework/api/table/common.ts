import { orEmpty, oneOf } from '../lists/Lists';
import { dictionary, siteService, type Dictionary, type SiteService, type StallService } from '../records/dictionary';
import type { CommonNotice, NoNotice } from '../records/notice';
import type { Items } from '../records/paging';
import type { UploadUrlEntry } from '../records/shareLog';
import { get, type NoParams, withTextIds } from './entry';

type CommonUrls = Record<string, { title: string; url: string }>;

/** Dictionaries, versions, links, notices and the server's clock. */
export const common = {
  /** The whole dictionary, or the part under the key. */
  getDictionary: get<{ key?: 'service' }, Dictionary | StallService[]>('/dict', 405, oneOf([], dictionary)),
  getAppVersionInfo: get<NoParams, unknown>('/version/update', 639),
  getCommonUrl: get<NoParams, CommonUrls>('/common/url', 648),
  getUploadUrl: get<{ goods_id: number; type: 'app' }, UploadUrlEntry[]>('/onekey/urls', 661, []),
  getCodePushVersion: get<NoParams, unknown>('/version/code-push-update', 4896),
  getCommonNotice: withTextIds('zdid', get<{ zdid: number }, CommonNotice | NoNotice>('/common/notice', 5112)),
  getServerTime: get<NoParams, unknown>('/now', 8888),
  getServiceDictionary: get<{ site_id: number }, Items<SiteService>>('v.servicenumber.list?host=shop', 9074, {
    items: orEmpty([siteService]),
  }),
};
