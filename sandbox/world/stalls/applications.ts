/*
 * Handles applications for a stall, from the submitted form to the platform's answer. A person's
 * list begins with approved applications rebuilt from the stalls they run, and perhaps one from a
 * story. `applyForStall` puts an application on the list as waiting and schedules its review,
 * which either opens a stall or gives a reason, then sends a message. The review changes the
 * application object itself, so the list shows the result without being written again.
 */
import type { StallAudit, StoredShopApplication } from '@/framework/api/records/seller';
import { NoticeMsgType } from '@/framework/config/enums/messages';
import type { Account } from '../accounts';
import { sendMessage } from '../messages/inbox';
import { later } from '../schedule';
import { findSite } from '../sites';
import { areaOf, type World } from '../World';
import { findMarket, marketsOf } from './markets';
import { openNewStall } from './newStall';
import { reviewDelay } from './reviewDelay';
import { allStalls, stallsRunBy, type Stall } from './stalls';

export interface StallApplication {
  id: number;
  /**
   * 0 while it waits, 1 once approved, 2 when refused.
   */
  status: StallAudit;
  /** Why it was refused. */
  reason: string;
  /** What was written into the form. */
  form: StoredShopApplication;
  /** Once it is approved. */
  stall?: Stall;
}

const FIRST_ID = 7000000;
/** Seconds until the platform has looked at an application. */
const REVIEW = 20;

type Form = Omit<StoredShopApplication, 'zdid' | 'site_name' | 'market_name' | 'floor_name'>;

/** The stored form, which has the names of the places. */
const stored = (form: Form): StoredShopApplication => {
  // Form fields may arrive as text. The lookups accept that, and the ids are stored as numbers,
  // because `faultIn` and `openNewStall` compare them strictly.
  const market = findMarket(form.market_id);
  const floor = market?.floors.find(({ id }) => id === Number(form.floor_id));
  return {
    ...form,
    zdid: form.site_id,
    site_name: findSite(form.site_id)?.zd_name ?? '',
    market_id: Number(form.market_id),
    market_name: market?.name ?? '',
    floor_id: Number(form.floor_id),
    floor_name: floor?.name ?? '',
  };
};

/**
 * Works backwards from a stall to the form that could have led to it. Name and telephone of the
 * contact come from the account, the rest from the stall.
 */
const formOf = ({ real_name, tel }: Account, stall: Stall): StoredShopApplication =>
  stored({
    site_id: stall.zdid,
    market_id: stall.market.id,
    floor_id: stall.floor.id,
    address: stall.address,
    dangkou_no: stall.dangkouNo,
    shop_name: stall.shopName,
    contact_name: real_name,
    contact_phone: tel,
    phone: stall.phone,
    wangwang_contact: stall.wangwang,
    qq: stall.qq,
    wechat: stall.wechat,
    service_num: stall.services.join(','),
    syn_disable: '1',
  });

type Story = Pick<StallApplication, 'status' | 'reason'> & Pick<Stall, 'zdid' | 'shopName' | 'dangkouNo'>;

/** Initial applications without a stall. They don't change until their users act. */
const stories: Record<string, Story> = {
  'seller-review': { status: 0, reason: '', zdid: 42, shopName: '晴川女装', dangkouNo: 'A317' },
  'seller-refused': {
    status: 2,
    reason: '门头照片不清晰，请重新上传',
    zdid: 52,
    shopName: '阿木牛仔',
    dangkouNo: 'B208',
  },
  owner: { status: 0, reason: '', zdid: 48, shopName: '锦丽家居服', dangkouNo: 'C216' },
};

const told = (story: Story | undefined, { real_name, tel, qq }: Account): Omit<StallApplication, 'id'>[] => {
  // Without a story this asks for site 0, which has no markets, so the result is an empty list.
  // Otherwise the stall is placed on the first floor of the site's first market: for site 48,
  // market 4801 and floor 480101.
  const [market] = marketsOf(story?.zdid ?? 0);
  const [floor] = market?.floors ?? [];
  if (!story || !market || !floor) return [];
  const { status, reason, zdid, shopName, dangkouNo } = story;
  const form = stored({
    site_id: zdid,
    market_id: market.id,
    floor_id: floor.id,
    address: `${findSite(zdid)?.zd_name ?? ''}市${market.name}${floor.name}${dangkouNo}`,
    dangkou_no: dangkouNo,
    shop_name: shopName,
    contact_name: real_name,
    contact_phone: tel,
    phone: tel,
    wangwang_contact: '',
    qq,
    service_num: '1,3,5',
    syn_disable: '1',
  });
  return [{ status, reason, form }];
};

/**
 * Ten numbers for each ending of a user id: id 1234567 at place 2 gives 7000000 + 45670 + 2 =
 * 7045672. Places from 0 to 9 stay within the user's ten.
 */
const numbered = (user: Account, place: number): number => FIRST_ID + (user.id % 10000) * 10 + place;

/** Everything that somebody applied for. */
export const applicationsOf = areaOf((world: World, user: Account): StallApplication[] =>
  [
    ...stallsRunBy(world, user).map((stall) => ({ status: 1, reason: '', form: formOf(user, stall), stall }) as const),
    ...told(stories[user.scenario], user),
  ].map((application, index) => ({ ...application, id: numbered(user, index) })),
);

/** The faults that the review finds. */
const faultIn = (world: World, { shop_name, market_id, floor_id, dangkou_no }: StoredShopApplication): string => {
  // A stall number has to be free on its own floor, whereas the shop name further down is compared
  // with the stalls of all sites.
  const neighbours = allStalls(world).filter(({ market, floor }) => market.id === market_id && floor.id === floor_id);
  // Checked first, so a shop name with this word is refused whatever else the form says.
  if (shop_name.includes('拒绝')) return '门头照片不清晰，请重新上传';
  if (neighbours.some(({ dangkouNo }) => dangkouNo === dangkou_no)) return `${dangkou_no} 已有档口入驻，请核对店铺号`;
  if (allStalls(world).some(({ shopName }) => shopName === shop_name)) return `店铺名“${shop_name}”已被使用`;
  // Empty means that nothing was found, which `review` takes as approval.
  return '';
};

/**
 * Runs when the review is due and judges the form against the stalls that exist then, not those at
 * the time of submission.
 */
const review = (world: World, user: Account, application: StallApplication): void => {
  const { id, form } = application;
  const reason = faultIn(world, form);
  // Also undefined if the market, floor or trade can't be found; the application then counts as
  // refused.
  const stall = reason ? undefined : openNewStall(world, user, form);
  // `stall` and `reason` are written in both cases, so nothing remains from an earlier round.
  Object.assign(application, { status: stall ? 1 : 2, reason, stall } satisfies Partial<StallApplication>);
  sendMessage(world, user, {
    kind: NoticeMsgType.platform,
    title: stall ? '入驻申请已通过' : '入驻申请未通过',
    content: stall ? `${form.shop_name}已开通，可以在“我的”切换到档口。` : `${form.shop_name}：${reason}`,
    opens: stall
      ? { app_redirect_type: 'system_notice' }
      : { app_redirect_type: 'USER_CREATE_SHOP_FAILURE', apply_id: String(id) },
  });
};

/** Submits a new application, or a refused one again. Repeated applications aren't recognised. */
export const applyForStall = (world: World, user: Account, form: Form, refused?: StallApplication): void => {
  const applications = applicationsOf(world, user);
  const waiting = { status: 0, reason: '', form: stored(form) } as const;
  // A refused application keeps its id and its place in the list and goes back to waiting with the
  // new form. A new one takes the next place: with two on the list, it gets place 2.
  const application = Object.assign(refused ?? { id: numbered(user, applications.length) }, waiting);
  if (!refused) applications.push(application);
  later(world, REVIEW + reviewDelay(world).seconds, () => review(world, user, application));
};
