/*
 * Answers the seller calls with which people apply for a stall, follow the application and edit
 * the stall they own. New and resubmitted forms take the same path: checkForm, then written, then
 * applyForStall, which is also handed the old application when one is being mended. Calls about an
 * existing stall pass ownStallOf first, which rejects anyone but its owner.
 */
import type { ShopApplication } from '@/framework/api/records/seller';
import { remoteConfig } from '../../world/remoteConfig';
import { applicationsOf, applyForStall, type StallApplication } from '../../world/stalls/applications';
import { findMarket } from '../../world/stalls/markets';
import { changeStall, reviewsOf } from '../../world/stalls/stallChanges';
import { taobaoShopOf } from '../../world/stalls/taobaoSync';
import type { World } from '../../world/World';
import { refuse } from '../../world/refuse';
import { signedIn, type Answers, type Caller } from '../answer';
import { applicationRow, ownStall, ownStallRow } from '../shapes/ownStall';
import { ownStallOf } from './stallOf';

/**
 * Searches the caller's own applications only, so another person's id finds nothing. The id may
 * come as text, hence the conversion.
 */
const findApplication = (world: World, caller: Caller, id: unknown): StallApplication | undefined =>
  applicationsOf(world, signedIn(caller)).find((application) => application.id === Number(id));

/** Rejects incomplete or invalid forms. */
const checkForm = (world: World, form: ShopApplication): void => {
  const { site_id, market_id, floor_id, contact_phone, phone } = form;
  const market = findMarket(market_id);
  // The three ids must nest: floor 420201 is refused with market 4201, as that market doesn't have
  // it. The floor may be text, but the site is compared as it is.
  const isPlace = market?.zdid === site_id && market.floors.some(({ id }) => id === Number(floor_id));
  const texts = [form.address, form.dangkou_no, form.shop_name, form.contact_name];
  if (!isPlace) refuse('请选择正确的店铺所在地');
  // Without a configured list no site is blocked.
  if (remoteConfig(world).shopApplyBlockedSites?.includes(site_id)) refuse('该站点暂不接受入驻');
  if (!texts.every((text) => text?.trim())) refuse('请填写完整的入驻信息');
  // Both numbers need a 1 and ten more digits, so 138 fails.
  if (![contact_phone, phone].every((number) => /^1\d{10}$/.test(number))) refuse('手机号格式不对');
};

/** The submitted fields, without the form's own state. */
const written = (form: ShopApplication) => {
  // Fields are dropped by name, so a field newly added to the form is stored unless it is listed
  // here.
  const { area: _area, agree: _agree, isActive: _active, selectServices: _chosen, errMsg: _errors, ...given } = form;
  const { item_type: _type, taobao_url: item_shop_url, shop_wangwang: _ww, shop_wanwang: _w, ...facts } = given;
  return { ...facts, item_shop_url };
};

/** The stalls that people run or have applied for. */
export const ownStalls: Answers<'seller'> = {
  shopList: (world, _params, caller) =>
    applicationsOf(world, signedIn(caller)).flatMap(({ id, stall }) => (stall ? [ownStallRow(stall, id)] : [])),
  shopAll: (world, _params, caller) => applicationsOf(world, signedIn(caller)).map(applicationRow),

  createShop: (world, form, caller) => {
    checkForm(world, form);
    applyForStall(world, signedIn(caller), written(form));
  },
  updateShopApply: (world, { apply_id, ...form }, caller) => {
    const application = findApplication(world, caller, apply_id);
    // An unknown application has no status and is refused here as well.
    if (application?.status !== 2) refuse('该申请不能修改，请刷新后查看');
    checkForm(world, form);
    applyForStall(world, signedIn(caller), written(form), application);
  },
  applyResult: (world, { apply_id }, caller) => {
    const application = findApplication(world, caller, apply_id);
    // An unknown id gets status -1 as a normal answer; the call isn't rejected.
    if (!application) return { status: -1, shop_info: '', result: '' };
    const { status, form, reason: result } = application;
    return { status, shop_info: JSON.stringify(form), result };
  },

  shopDetail: (world, { shop_id }, caller) => {
    const stall = ownStallOf(world, caller, shop_id);
    // A stall that came from no application of the caller gets the id 0.
    const application = applicationsOf(world, signedIn(caller)).find((one) => one.stall === stall);
    return ownStall(world, stall, application?.id ?? 0);
  },
  updateShop: (world, { shop_id, data }, caller) => changeStall(world, ownStallOf(world, caller, shop_id), data),
  updateApplyResult: (world, { shop_id }, caller) => reviewsOf(world, ownStallOf(world, caller, shop_id)),
  /** Only linked Taobao accounts have a known shop. */
  getTaoBaoShopByWangWang: (world, { ww = '' }, caller) => ({
    link: ww && signedIn(caller).wangwang === ww ? taobaoShopOf(world, ww) : '',
  }),
};
