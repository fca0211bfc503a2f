import type { OwnStall, OwnStallRow, StallApplicationRow } from '@/framework/api/records/seller';
import { findSite } from '../../world/sites';
import type { StallApplication } from '../../world/stalls/applications';
import type { Stall } from '../../world/stalls/stalls';
import { taobaoSyncOf } from '../../world/stalls/taobaoSync';
import type { World } from '../../world/World';
import { placeOf, stallRow } from './stall';

/** A stall in its owner's list. */
export const ownStallRow = (stall: Stall, applyId: number): OwnStallRow => ({
  ...stallRow(stall),
  apply_id: applyId,
  is_audited: 1,
});

/** A stall may have changed since somebody applied for it. */
export const applicationRow = ({ id, status, form, stall }: StallApplication): StallApplicationRow => ({
  apply_id: id,
  sid: stall?.sid,
  is_audited: status,
  shop_name: stall?.shopName ?? form.shop_name,
  zdid: form.zdid,
  ...(stall
    ? placeOf(stall)
    : { market_name: form.market_name, floor_name: form.floor_name, dangkou_no: form.dangkou_no }),
});

/** As its owner sees it; `applyId` is the application that it came from. */
export const ownStall = (world: World, stall: Stall, applyId: number): OwnStall => ({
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
  ...taobaoSyncOf(world, stall),
});
