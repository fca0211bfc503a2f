import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { Toast } from '@/components/overlay/Toast';
import { apiMap } from '@/framework/api/apiMap';
import type { SharedGoods } from '@/framework/api/records/sharedGoods';
import { settings } from '@/framework/config/settings';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { album } from '@/platform/album';
import { clipboard } from '@/platform/clipboard';
import { systemShare } from '@/platform/share';
import { getShopViewDetail } from '@/utils/shop/getShopViewDetail';
import type { ShopDetail } from '@/utils/shop/ShopDetail';
import { shareSdk, WechatLib } from '@/utils/outsideFirms';
import { shareAndTell } from './shareAndTell';
import { shareTo, outcomeOf, type Outcome } from './shareTo';
import { shareCardToChat } from './goods/shareApplet';
import { shareGoods } from './goods/shareGoods';
import { sharePictures, shareText, toggled } from './goods/shareText';
import { finishGoodsShare } from './rewards';
import { createLink, shareShop, titleOf } from './shareShop';
import type { SocialTarget } from './socialTargets';

const sandbox = startSandbox();

let said: unknown[];
beforeEach(() => {
  said = [];
  for (const type of ['success', 'fail', 'info'] as const)
    vi.spyOn(Toast, type).mockImplementation((text) => void said.push(text));
});

/** Rows of lists come without their pictures, and none brings its description. */
const goodsOf = (item_pic_url_list?: string[]): SharedGoods => ({ gid: 7, item_title: 'T', item_pic_url_list });

/** A build with the share SDK. */
const answerShares = (code: number, message: string): void => {
  shareSdk.share = (_text, _icon, _link, _title, _platform, done) => done(code, message);
};
afterEach(() => delete shareSdk.share);

const content = { title: '大衣', text: '双面呢', link: 'https://tavo.test/1' };

describe('what goes to another app', () => {
  it.each([
    [{ errCode: 0, type: 'SendMessageToWX.Resp' }, 'shared'],
    [{ errCode: 0 }, 'unsure'],
    [{ errCode: -1, errStr: 'unknow' }, 'unsure'],
    [{ errCode: -2 }, 'cancelled'],
  ])('WeChat’s answer %j means %s', (answer, outcome) => {
    expect(outcomeOf(answer)).toBe(outcome);
  });

  it.each([
    [200, 'success', 'shared'],
    [-1, '', 'cancelled'],
  ])('the share SDK’s code %i means %s %s', async (code, message, outcome) => {
    answerShares(code, message);
    expect(await shareTo('qq', content)).toBe(outcome);
  });

  it('says why it didn’t get there, and keeps no picture on the phone', async () => {
    answerShares(500, '账号异常');
    const discard = vi.spyOn(album, 'deleteLater').mockReturnValue(undefined);
    expect(await shareAndTell('qq', { ...content, picture: 'card.jpg' })).toBeUndefined();
    expect([said, discard.mock.calls]).toEqual([['账号异常'], [['card.jpg']]]);
  });

  it('opens the phone’s own sheet at once for QQ and Weibo where nothing else reaches them', async () => {
    const sheet = vi.spyOn(systemShare, 'text').mockResolvedValue('handedOver');
    expect([await shareTo('qqZone', content), await shareTo('weibo', content)]).toEqual(['handedOver', 'handedOver']);
    expect(sheet.mock.lastCall).toEqual(['大衣 双面呢 https://tavo.test/1']);
  });

  it.each<[SocialTarget, string]>([
    ['moments', '未安装微信'],
    ['qqZone', '未安装QQ'],
  ])('goes by the phone’s own sheet when the app for %s isn’t there', async (target, words) => {
    vi.spyOn(WechatLib, 'isInstalled').mockResolvedValue(false);
    answerShares(2008, '2008');
    const sheet = vi.spyOn(systemShare, 'text').mockResolvedValue('shared');
    render(<Root />);
    const outcome = shareTo(target, content);
    await screen.findByText(words);
    await act(async () => fireEvent.click(screen.getByText('系统分享')));
    expect([await outcome, sheet.mock.lastCall]).toEqual(['shared', ['大衣 双面呢 https://tavo.test/1']]);
  });
});

it.each<[Outcome, number | undefined, string[]]>([
  ['shared', 5, ['分享成功\n积分 +5']],
  ['shared', undefined, ['分享成功']],
  ['handedOver', 5, ['积分 +5']],
  ['handedOver', 0, []],
  ['handedOver', undefined, []],
  ['unsure', 5, []],
  ['cancelled', 5, ['分享已取消']],
])('of a share that ended as %s, for %j points, it says %j', async (outcome, points, words) => {
  signInAs(sandbox, 'buyer-full');
  const reward = points === undefined ? refuse('稍后再试') : () => ({ shopID: 1, points });
  sandbox.answer(apiMap.points.shareGood, reward);
  await finishGoodsShare(1)(outcome);
  expect(said).toEqual(words);
  expect(sandbox.countOf(apiMap.points.shareGood)).toBe(['shared', 'handedOver'].includes(outcome) ? 1 : 0);
});

it('tells a stall’s age, strength and place in its title', () => {
  const year = 365 * 86_400_000;
  const shop = (more: Partial<ShopDetail>) => ({ shop_name: '锦棠', ...more }) as ShopDetail;
  const since = (years: number) => new Date(Date.now() - (years + 0.5) * year).toISOString();
  expect(
    titleOf(shop({ created: since(3) as never, is_flagship: 1 as never }), { cateName: '大衣', cateRankNum: 5 }),
  ).toBe('锦棠[3年老店#实力商家]-大衣-NO.5');
  expect(titleOf(shop({ created: since(2) as never }), { cateName: '大衣' })).toBe('锦棠[2年店]-大衣');
  expect(titleOf(shop({ created: since(0) as never }), {})).toBe('锦棠');
});

describe('a stall without a mobile page has one on its site', () => {
  const { webHost } = settings;
  afterEach(() => void (settings.webHost = webHost));

  it.each([
    ['https://www.tavo.test', 'https://gz.tavo.test/shop/7.htm'],
    ['https://tavo.test', 'https://gz.tavo.test/shop/7.htm'],
    ['http://localhost:8080/pages', 'http://gz.localhost:8080/pages/shop/7.htm'],
  ])('beside %s', (mainSite, link) => {
    Store.update(STATEKEYS.SITE_LIST, [{ zdid: 42, zd_name: '广州', zd_prefix: 'gz', zd_desc: '' }]);
    settings.webHost = mainSite;
    expect(createLink({ zdid: 42, shop_id: 7 })).toBe(link);
    expect(createLink({ zdid: 52, shop_id: 7 })).toBe('');
  });
});

it('passes a stall on with its contacts, which its own page doesn’t know', async () => {
  const stall = (await getShopViewDetail({ sid: 42023 })) as ShopDetail;
  const copied = vi.spyOn(clipboard, 'setText').mockResolvedValue();
  render(<Root />);
  const sharing = shareShop(stall);
  fireEvent.click(await screen.findByText('复制链接'));
  await act(() => sharing);
  expect(copied.mock.lastCall?.[0]).toMatch(new RegExp(`^42023 ${stall.shop_name} 联系：1\\d+`));
});

it('passes no stall on as if it had no phone', async () => {
  const stall = (await getShopViewDetail({ sid: 42023 })) as ShopDetail;
  sandbox.answer(apiMap.shop_data.getShopDetail, refuse('稍后再试'));
  const copied = vi.spyOn(clipboard, 'setText');
  render(<Root />);
  const sharing = shareShop({ ...stall, phone: undefined });
  fireEvent.click(await screen.findByText('复制链接'));
  await act(() => sharing);
  expect([copied.mock.calls, said]).toEqual([[], ['稍后再试']]);
});

it.each([
  ['its description', apiMap.item.getItemDesc, goodsOf(['a']), '部分数据获取失败 90000'],
  ['its record', apiMap.item.getItemDetail, goodsOf(undefined), '获取宝贝数据失败 90000'],
])('says that a goods is passed on without %s', async (_what, call, given, words) => {
  sandbox.answer(call as typeof apiMap.item.getItemDesc, refuse(''));
  render(<Root />);
  void shareGoods(given);
  await screen.findByText('分销圈');
  expect(said).toEqual([words]);
});

const goods: SharedGoods = {
  gid: 7,
  sid: 3,
  item_no: 'A1',
  item_title: 'T',
  item_price_pifa: 25 as never,
  goods_mobile_url: 'L',
  item_pic_url_list: ['a', 'b'],
  desc_img_list: ['b', 'c'],
  sku: { sku_attribute: { colors: '红,黑', sizes: 'S,M' } },
};

it.each([
  ['share_wechat_friend', true, '[货号: A1] T;  颜色: 红,黑, 尺码: S,M;  拿货价: ￥25; 详情: L'],
  ['upload_wechat', false, '[货号: A1] T;  颜色: 红,黑, 尺码: S,M; '],
  ['share_qq_zone', true, '[货号: A1] T;  颜色: 红,黑, 尺码: S,M; 详情: L'],
] as const)('writes for %s, with the link %j: %s', (kind, withUrl, text) => {
  expect(shareText(goods, kind, withUrl)).toBe(text);
});

it('writes 无 for what a stall has left out', () => {
  const bare = { gid: 7, item_no: null, item_title: null, item_price_pifa: null, goods_mobile_url: null };
  expect(shareText(bare as never, 'share_qq', true)).toBe('[货号: 无] 无;  拿货价: ￥无; 详情: 无');
});

it('sends a card with an address, also of goods that have no page for phones', async () => {
  const share = vi.spyOn(WechatLib, 'shareMiniProgram').mockResolvedValue({ errCode: -2, errStr: '' });
  await shareCardToChat({ ...goods, goods_mobile_url: null } as never);
  expect(share.mock.lastCall?.[0].webpageUrl).toMatch(/^https?:/);
});

it('offers each picture once, and takes no more than there is room for', () => {
  expect(sharePictures(goods)).toEqual(['a', 'b', 'c']);
  expect(toggled(['a', 'b'], 'c', 2)).toEqual(['a', 'b']);
  expect(toggled(['a', 'b', 'c'], 'b', 3)).toEqual(['a', 'c']);
});

describe('the panel of a goods', () => {
  const open = async (): Promise<Promise<void>> => {
    render(<Root />);
    const sharing = shareGoods(goods);
    await screen.findByText('分销圈');
    return sharing;
  };

  it('leads by the target and the way to the pictures', async () => {
    const to = vi.spyOn(Navigator, 'to').mockReturnValue();
    void open();
    fireEvent.click(await screen.findByRole('button', { name: 'QQ空间' }));
    expect(screen.queryByText('小程序分享')).toBeNull();
    fireEvent.click(await screen.findByRole('button', { name: '多图分享' }));
    await waitFor(() => expect(to).toHaveBeenCalledTimes(1));
    expect(to.mock.lastCall).toMatchObject([
      'ROUTES_ITEM_SHARE_MULTI',
      { type: 'share_qq_zone', goodsInfo: { gid: 7 } },
    ]);
  });

  it.each([
    [undefined, '请先登陆'],
    [[], '该宝贝不是您店铺的宝贝'],
    [[{ sid: 3, send_circle: 2 }], '店铺功能暂未正常开启，可联系客服开启'],
    [[{ sid: 3, send_circle: 1, remaining_count: 0, level_circle_count: 5 }], '今天发布分销圈的次数（共5次）已用完'],
  ])('with the stalls %j says “%s”', async (stalls, words) => {
    if (stalls) signInAs(sandbox, 'buyer-full');
    sandbox.answer(apiMap.news.getCircleShopList, () => ({ items: (stalls ?? []) as never }));
    void open();
    fireEvent.click(await screen.findByRole('button', { name: '分销圈' }));
    await waitFor(() => expect(said).toEqual([words]));
    expect(Store.get(STATEKEYS.NEWS_PUBLISH_CALLBACK)).toBeUndefined();
  });
});
