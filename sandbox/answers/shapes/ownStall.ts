import type {
  OwnStall,
  OwnStallRow,
  StallApplicationRow,
  StoredShopApplication,
} from '../../../src/framework/api/records/seller';
import type { Account } from '../../world/accounts';
import { findSite } from '../../world/sites';
import type { StallApplication } from '../../world/stalls/applications';
import type { Stall } from '../../world/stalls/stalls';
import { placeOf, stallRow } from './stall';

/** A stall in its owner's list. */
export const ownStallRow = (stall: Stall, applyId: number): OwnStallRow => ({
  ...stallRow(stall),
  apply_id: applyId,
  is_audited: 1,
});

export const applicationRow = ({ id, status, stall }: StallApplication): StallApplicationRow => ({
  apply_id: id,
  sid: stall.sid,
  is_audited: status,
  shop_name: stall.shopName,
  zdid: stall.zdid,
  ...placeOf(stall),
});

/** What was written into the form. */
export const applicationFacts = ({ stall }: StallApplication, user: Account): StoredShopApplication => ({
  zdid: stall.zdid,
  site_id: stall.zdid,
  site_name: findSite(stall.zdid)?.zd_name ?? '',
  market_id: stall.market.id,
  market_name: stall.market.name,
  floor_id: stall.floor.id,
  floor_name: stall.floor.name,
  dangkou_no: stall.dangkouNo,
  shop_name: stall.shopName,
  address: stall.address ?? '',
  contact_name: user.real_name,
  contact_phone: user.tel,
  phone: stall.phone ?? user.tel,
  wangwang_contact: stall.wangwang ?? '',
  qq: stall.qq ?? user.qq,
  wechat: stall.wechat,
  syn_disable: '0',
});

/** As its owner sees it; `applyId` is the application that it came from. */
export const ownStall = (stall: Stall, applyId: number): OwnStall => ({
  ...ownStallRow(stall, applyId),
  city_name: findSite(stall.zdid)?.zd_name ?? '',
  market_id: stall.market.id,
  floor_id: stall.floor.id,
  address: stall.address,
  notice_desc: stall.notice,
  phone: stall.phone,
  wangwang_contact: stall.wangwang,
  qq: stall.qq,
  wechat: stall.wechat,
  syn_disable: 0,
  item_user_nick: stall.wangwang,
  item_shop_url: '',
  price_mode: 'formula',
  price_formula: 'P/2',
  privilege_desc: '',
});
