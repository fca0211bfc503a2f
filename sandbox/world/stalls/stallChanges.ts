/*
 * Takes the changes that owners make to their stall's data. A request is checked as a whole first;
 * then contact details are written immediately, while the other fields are marked as under review
 * and wait for a scheduled decision. That decision clears the marks and either writes all the
 * waiting changes and starts a Taobao sync, or writes none and informs the owner.
 */
import type { ShopDataCheck, StallChange, StallField } from '@/framework/api/records/seller';
import { NoticeMsgType } from '@/framework/config/enums/messages';
import { accountById } from '../accounts';
import { sendMessage } from '../messages/inbox';
import { refuse } from '../refuse';
import { later } from '../schedule';
import { areaOf, type World } from '../World';
import { findMarket } from './markets';
import { reviewDelay } from './reviewDelay';
import type { Stall } from './stalls';
import { beginSync } from './taobaoGoods';
import { taobaoSyncOf } from './taobaoSync';

/** Seconds until a change is reviewed. */
const REVIEW = 15;

/** The fields that are stored on the stall unchanged. */
const plain: Partial<Record<StallField, keyof Stall>> = {
  dangkou_no: 'dangkouNo',
  address: 'address',
  notice_desc: 'notice',
  phone: 'phone',
  qq: 'qq',
  wechat: 'wechat',
};

const atOnce: readonly StallField[] = ['phone', 'qq', 'wechat'];

const reviewed: readonly StallField[] = [
  'market_id',
  'floor_id',
  'dangkou_no',
  'address',
  'notice_desc',
  'syn_disable',
  'item_user_nick',
  'item_shop_url',
  'price_mode',
  'price_formula',
  'privilege_desc',
];

/**
 * One set per stall, kept between calls. It locks a field from its submission until its review.
 */
const underReview = areaOf((_world: World, _stall: Stall) => new Set<StallField>());

/**
 * 0 stands for a field under review, 1 for one that isn't.
 */
export const reviewsOf = (world: World, stall: Stall): ShopDataCheck =>
  Object.fromEntries(reviewed.map((field) => [field, underReview(world, stall).has(field) ? 0 : 1]));

const read = (world: World, stall: Stall, field: StallField): unknown => {
  if (field === 'market_id') return stall.market.id;
  if (field === 'floor_id') return stall.floor.id;
  const name = plain[field];
  return name ? stall[name] : taobaoSyncOf(world, stall)[field as 'syn_disable'];
};

/**
 * The floor is looked up in the stall's current market, so a new market must be written before its
 * floor. An unknown market or floor leaves the old one. The switch for syncing is stored as a
 * number because the sync compares it with 0.
 */
const write = (world: World, stall: Stall, { field, value }: StallChange): void => {
  const name = plain[field];
  if (field === 'market_id') stall.market = findMarket(value) ?? stall.market;
  else if (field === 'floor_id')
    stall.floor = stall.market.floors.find(({ id }) => id === Number(value)) ?? stall.floor;
  else if (name) Object.assign(stall, { [name]: String(value) });
  else Object.assign(taobaoSyncOf(world, stall), { [field]: field === 'syn_disable' ? Number(value) : value });
};

/**
 * Several numbers may be joined by slashes, and each needs 11 digits beginning with 1. Empty text
 * fails, so a phone can't be cleared.
 */
const isPhone = (text: string): boolean => text.split('/').every((number) => /^1\d{10}$/.test(number));

const check = (world: World, stall: Stall, changes: readonly StallChange[]): void => {
  const asked = Object.fromEntries(changes.map(({ field, value }) => [field, value]));
  // A request may contain only a market or only a floor; the stall's present value stands in for
  // the other, so the pair is always checked together.
  const market = findMarket(asked.market_id ?? stall.market.id);
  const isOnFloor = market?.floors.some(({ id }) => id === Number(asked.floor_id ?? stall.floor.id));
  if (changes.some(({ field }) => !reviewed.includes(field) && !atOnce.includes(field))) refuse('该资料不能修改');
  if (changes.some(({ field }) => underReview(world, stall).has(field))) refuse('资料审核中，请勿重复提交');
  if (market?.zdid !== stall.zdid || !isOnFloor) refuse('市场与楼层不符，请重新选择');
  if ([asked.dangkou_no, asked.address, asked.notice_desc].some((text) => text === '')) refuse('需审核的资料不能为空');
  if (asked.phone !== undefined && !isPhone(String(asked.phone))) refuse('手机号码格式不对');
};

/** The review refuses changes that contain this text. */
const REFUSED = '拒绝';

const review = (world: World, stall: Stall, changes: readonly StallChange[], due: number): void => {
  // Unlocks the fields whatever the outcome, so that the owner can submit them again.
  for (const { field } of changes) underReview(world, stall).delete(field);
  // One refused value rejects the whole batch, including its acceptable changes.
  if (!changes.some(({ value }) => String(value).includes(REFUSED))) {
    for (const change of changes) write(world, stall, change);
    // Counts from the time the review was due: with no additional delay, a change submitted at
    // second 0 is reviewed at 15 and its goods arrive at 25.
    beginSync(world, stall, due);
    return;
  }
  const owner = accountById(world, stall.ownerId ?? 0);
  if (!owner) return;
  sendMessage(world, owner, {
    kind: NoticeMsgType.platform,
    title: '店铺资料未通过审核',
    content: `${stall.shopName}修改的资料未通过审核，店铺资料保持不变。`,
    opens: { app_redirect_type: 'system_notice' },
  });
};

/** Applies an owner's changes: some take effect at once, others after their review. */
export const changeStall = (world: World, stall: Stall, changes: readonly StallChange[]): void => {
  check(world, stall, changes);
  // Compares as text, since a submitted "42" and a stored 42 are the same value.
  const isNew = ({ field, value }: StallChange): boolean => String(read(world, stall, field)) !== String(value);
  for (const change of changes) if (atOnce.includes(change.field)) write(world, stall, change);
  // Unchanged values are dropped here, so resubmitting a whole form locks only what differs, and
  // nothing is scheduled if nothing does.
  const waiting = changes.filter((change) => !atOnce.includes(change.field) && isNew(change));
  for (const { field } of waiting) underReview(world, stall).add(field);
  if (waiting.length > 0)
    later(world, REVIEW + reviewDelay(world).seconds, (due) => review(world, stall, waiting, due));
};
