/*
 * Checks how an owner edits a stall and how a person applies for a new one, through ApiClient
 * calls. Each test signs in, sends a change or a form and, where approval matters, moves the
 * sandbox clock on, because the outcome comes with time and not with the call. The outcome is then
 * read back, in places as another account or straight from the world. One sandbox serves the whole
 * run, yet the exact lists of applications only hold if each test begins without those of the test
 * before.
 */
import { describe, expect, it } from 'vitest';
import { ApiClient } from '@/framework/api/ApiClient';
import type { ShopApplication, StallChange } from '@/framework/api/records/seller';
import { NoticeMsgType } from '@/framework/config/enums/messages';
import { signInAs } from '../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { allStalls, findStall } from '../../world/stalls/stalls';

const shop_id = 42023;

const sandbox = startSandbox();

describe('the profile of a stall', () => {
  const change = (...data: StallChange[]) => ApiClient.seller.updateShop({ shop_id, data });
  const detail = async () => (await ApiClient.seller.shopDetail({ shop_id })).data;
  const reviews = async () => (await ApiClient.seller.updateApplyResult({ shop_id })).data;

  it('changes contacts at once, and the rest when it has been looked at, for buyers too', async () => {
    signInAs(sandbox, 'owner');
    const { notice_desc } = await detail();
    await change({ field: 'phone', value: '13800000015/13800000016' }, { field: 'notice_desc', value: '今晚上新' });
    // One call, two outcomes: the phone is new already, while the notice is still the text read
    // before the change.
    expect(await detail()).toMatchObject({ phone: '13800000015/13800000016', notice_desc });
    // In the reviews 0 stands for a field still waiting and 1 for one with nothing pending, so the
    // untouched address shows 1.
    expect(await reviews()).toMatchObject({ notice_desc: 0, address: 1, market_id: 1, price_mode: 1 });
    // A field under review takes no second change until the first is settled.
    await expect(change({ field: 'notice_desc', value: '再改' })).rejects.toMatchObject({ code: 90000 });

    sandbox.world.clock.advance(20);
    expect([await reviews(), await detail()]).toMatchObject([{ notice_desc: 1 }, { notice_desc: '今晚上新' }]);
    // shopDetail rejects everyone but the owner, so the buyer's view is read through the market
    // call.
    signInAs(sandbox, 'empty-account');
    expect((await ApiClient.market.getShopExtend({ id: shop_id })).data.extend.notice_desc).toBe('今晚上新');
  });

  it('refuses a floor of another market and keeps everything as it was', async () => {
    signInAs(sandbox, 'owner');
    const before = await detail();
    // The qq change is sent along to show that a call is taken whole or not at all: had it been
    // stored, the comparison with the earlier detail would fail.
    const wrong = change({ field: 'qq', value: '1' }, { field: 'market_id', value: 4201 });
    await expect(wrong).rejects.toMatchObject({ msg: '市场与楼层不符，请重新选择' });
    expect(await detail()).toEqual(before);
  });

  it('keeps the settings of a Taobao shop', async () => {
    signInAs(sandbox, 'owner');
    // The link is given only for the Wangwang name of the signed-in account, so this must run as
    // the owner.
    const { link } = (await ApiClient.seller.getTaoBaoShopByWangWang({ ww: '锦丽时装旗舰店' })).data;
    await change({ field: 'syn_disable', value: 0 }, { field: 'item_shop_url', value: link });
    // Here syn_disable: 0 means that its review is pending; in the detail below, the same 0 is the
    // setting itself.
    expect(await reviews()).toMatchObject({ syn_disable: 0, item_shop_url: 0 });
    sandbox.world.clock.advance(20);
    expect(await detail()).toMatchObject({ syn_disable: 0, item_shop_url: link });
  });
});

describe('an application for a stall', () => {
  // Valid as it stands, so that a test can spread it and override just the fields it is about.
  const form: ShopApplication = {
    site_id: 42,
    market_id: 4201,
    floor_id: 420101,
    address: '南岸服装城1F',
    dangkou_no: 'Z001',
    shop_name: '新来的档口',
    contact_name: '钱来',
    contact_phone: '13800000001',
    phone: '13800000001',
    wangwang_contact: '',
    service_num: '3,5',
    syn_disable: '1',
    item_type: '11',
    agree: true,
  };
  const applied = async () => (await ApiClient.seller.shopAll({ is_newest: 1 })).data;

  it('becomes a stall with empty shelves, which its owner finds and buyers can open, and gets its Taobao shop’s goods', async () => {
    signInAs(sandbox, 'buyer-full');
    await ApiClient.seller.createShop(form);
    expect(await applied()).toMatchObject([{ is_audited: 0, shop_name: '新来的档口' }]);
    sandbox.world.clock.advance(30);
    // An empty list would give both ids 0, and the check of shopList below would fail instead of
    // the destructuring.
    const [{ sid = 0, apply_id } = { apply_id: 0 }] = await applied();
    expect((await ApiClient.seller.shopList({})).data).toMatchObject([{ sid, apply_id, is_audited: 1 }]);
    expect((await ApiClient.market.getShopExtend({ id: sid })).data).toMatchObject({ service_num: '3,5' });
    const shelf = async () =>
      (await ApiClient.item.getEsShopGoodsList({ shopId: sid, itemStatus: [1], page: 1, pageSize: 50 })).data;
    expect((await shelf()).total).toBe(0);

    // Its Taobao shop's goods come once the sync is approved and has run.
    const sync: StallChange[] = [
      { field: 'syn_disable', value: 0 },
      { field: 'item_shop_url', value: 'https://shop1.taobao.com' },
      { field: 'price_formula', value: 'y=x-10' },
    ];
    // Works without another sign-in, because approval has made this buyer the owner of the new
    // stall.
    await ApiClient.seller.updateShop({ shop_id: sid, data: sync });
    // After 16 the shelf is still empty and after 26 it is full: the review and the run of the
    // sync take their time one after the other.
    sandbox.world.clock.advance(16);
    expect((await shelf()).total).toBe(0);
    sandbox.world.clock.advance(10);
    const { items } = await shelf();
    expect(items).toHaveLength(24);
    // With y=x-10 the lowest price lies 10 under the item price, so 100 would become 90.
    for (const { item_price, lowestPrice } of items) expect(item_price - lowestPrice).toBe(10);
  });

  it('is refused with a reason where the place is taken, and goes on under its number once it is mended', async () => {
    signInAs(sandbox, 'buyer-full');
    const { market, floor, dangkouNo } = findStall(sandbox.world, 42023) ?? {};
    const place = { market_id: market?.id ?? 0, floor_id: floor?.id ?? 0, dangkou_no: dangkouNo ?? '' };
    // The call itself succeeds, as the form check doesn't ask whether a place is taken; the
    // refusal appears only after the wait.
    await ApiClient.seller.createShop({ ...form, ...place });
    sandbox.world.clock.advance(30);
    const [{ apply_id } = { apply_id: 0 }] = await applied();
    const { status, result, shop_info } = (await ApiClient.seller.applyResult({ apply_id })).data;
    expect([status, result]).toEqual([2, 'B320 已有档口入驻，请核对店铺号']);
    // The stored form comes back as JSON text, with a site name that the form sent above didn't
    // have.
    expect(JSON.parse(shop_info)).toMatchObject({ ...place, site_name: '广州', contact_name: '钱来' });
    const told = { page: 1, msg_type: NoticeMsgType.platform, token: '' };
    expect((await ApiClient.msg.getMsgList(told)).data.list[0]?.extra_param).toMatchObject({
      app_redirect_type: 'USER_CREATE_SHOP_FAILURE',
      apply_id: String(apply_id),
    });

    await ApiClient.seller.updateShopApply({ ...form, apply_id });
    // The first resubmission took the application out of status 2, the only one that may be
    // edited.
    await expect(ApiClient.seller.updateShopApply({ ...form, apply_id })).rejects.toMatchObject({ code: 90000 });
    sandbox.world.clock.advance(30);
    // Matching an array also compares its length, so this proves that no second application was
    // made.
    expect(await applied()).toMatchObject([{ apply_id, is_audited: 1 }]);
  });

  it('opens one stall where it was sent twice, because its answer got lost', async () => {
    signInAs(sandbox, 'buyer-full');
    await ApiClient.seller.createShop(form);
    await ApiClient.seller.createShop(form);
    expect(await applied()).toHaveLength(2);
    sandbox.world.clock.advance(30);
    // Both were accepted while the place was free; by the time of the decision one had it, so the
    // other is refused.
    expect((await applied()).map(({ is_audited }) => is_audited)).toEqual([1, 2]);
    expect(allStalls(sandbox.world).filter(({ shopName }) => shopName === form.shop_name)).toHaveLength(1);
  });

  // Each row breaks the form in one respect: a floor outside market 4201, another site with its
  // own ids, a name of spaces only, a phone number that is too short.
  it.each([
    { floor_id: 420201 },
    { site_id: 598, market_id: 59801, floor_id: 5980101 },
    { shop_name: ' ' },
    { phone: '138' },
  ])('isn’t even taken with %o', async (wrong) => {
    signInAs(sandbox, 'buyer-full');
    await expect(ApiClient.seller.createShop({ ...form, ...wrong })).rejects.toMatchObject({ code: 90000 });
    expect(await applied()).toEqual([]);
  });
});
