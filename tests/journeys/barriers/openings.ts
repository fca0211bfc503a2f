import { cartLine } from '../../../sandbox/answers/shapes/cartLine';
import type { Account } from '../../../sandbox/world/accounts';
import { cartOf } from '../../../sandbox/world/cart';
import { createTopUp, openTopUpTrade } from '../../../sandbox/world/topUps';
import { findRefund } from '../../../sandbox/world/trade/afterSale/refunds';
import { findReturn } from '../../../sandbox/world/trade/afterSale/returns';
import { ordersOf } from '../../../sandbox/world/trade/orderBook';
import { payTrade } from '../../../sandbox/world/trade/trades';
import { inOwnAddresses } from '../../../sandbox/wire/ownAddresses';
import type { World } from '../../../sandbox/world/World';
import { apiMap } from '../../../src/framework/api/apiMap';
import type { CertificationFile } from '../../../src/framework/api/records/wallet';
import { NoticeMsgType } from '../../../src/framework/config/enums/messages';
import { CERTIFICATION_STATUS, WITHDRAW_ORDER_STATUS } from '../../../src/framework/config/enums/orders';
import { GOOD_TYPE_ALIAS, ORDER_STATUS, PACKAGE_GOOD_STATUS } from '../../../src/framework/config/enums/orderStatus';
import type { RouteName } from '../../../src/framework/navigation/routeNames';
import type { ParamsOf } from '../../../src/framework/navigation/ScreenParams';
import { answersFor } from './answersFor';

/** What a screen is opened with, without its callbacks: nobody gets so far. */
type Plain<Params> = Params extends object
  ? {
      [
        Name in keyof Params as Params[Name] extends ((...given: never) => unknown) | undefined ? never : Name
      ]: Params[Name];
    }
  : Params;

/** Some screens can only be reached by what another one shows. */
export interface WayIn {
  from: RouteName;
  /** The end of what it bears. */
  tap: string;
}

type Opening<Name extends RouteName> = Plain<ParamsOf<Name>> | WayIn;

type NeedsParams<Name extends RouteName> =
  ParamsOf<Name> extends undefined ? false : {} extends ParamsOf<Name> ? false : true;

/** The compiler asks for every screen that can't be opened without parameters. */
export type Openings = { [Name in RouteName as NeedsParams<Name> extends true ? Name : never]: Opening<Name> } & {
  [Name in RouteName]?: Opening<Name>;
};

const GOODS = 4200112;
const STALL = 42005;
const PHONE = '13800000001';
const EMAIL = 'xiaoman@example.com';

const papers = ([1, 2, 3, 4] as const).map((type): CertificationFile => ({
  type,
  fileName: `identity/${type}`,
  fileSuffix: 'jpg',
  domain: '',
}));

const defined = <Found>(found: Found | undefined): Found => {
  if (found === undefined) throw new Error('The sandbox has nothing of this kind any more');
  return found;
};

/** Real things of the sandbox's busy buyer. */
export const findOpenings = async (world: World, buyer: Account, address: string): Promise<Openings> => {
  const ask = answersFor(world, buyer);
  const page = { page: 1, pageSize: 10 };
  const [goods, { items: bills }, oldBills, gifts, boxes] = await Promise.all([
    ask(apiMap.item.getItemDetail, { goodsID: String(GOODS) }),
    ask(apiMap.pay.getBills, page),
    ask(apiMap.user.getPayment, { ...page, page_size: 10 }),
    ask(apiMap.warehouse.getTeamProducts, { serviceTeamID: 421, type: 'gift' }),
    ask(apiMap.warehouse.getTeamProducts, { serviceTeamID: 421, type: 'box' }),
    ask(apiMap.orderv2.getOrderNavs),
  ]);
  const orders = ordersOf(world, buyer);
  const parcels = orders.flatMap((order) => order.parcels.map((parcel) => ({ order, parcel })));
  const pieces = parcels.flatMap(({ parcel }) => parcel.pieces);
  const sent = defined(parcels.find(({ parcel }) => parcel.expressNo));
  const waiting = defined(
    parcels.find(({ parcel }) => parcel.pieces.every(({ status }) => status === PACKAGE_GOOD_STATUS.pending)),
  );
  const lacking = pieces.filter(({ status }) => status === PACKAGE_GOOD_STATUS.outOfStock);
  const applied = (find: typeof findRefund | typeof findReturn): string =>
    defined(pieces.find(({ applyId }) => find(world, buyer, applyId))).applyId;
  const details = waiting.parcel.pieces.map(({ id, price }) => ({
    sku: id,
    goodsTypeAlias: GOOD_TYPE_ALIAS.good,
    image: goods.item_pic_url,
    snapshotName: goods.item_title,
    color: '黑色',
    size: 'M',
    price,
    ids: [id],
  }));
  const topUp = () => defined(openTopUpTrade(world, buyer, createTopUp(world, buyer, 10000)));
  const paid = topUp();
  payTrade(world, paid, 'balance');
  const web = { url: '/pages/wap/faq/index', title: '帮助中心' };
  const form = { realName: '林小满', idCard: '330106199408110021', enterpriseName: '', registrationNo: '' };

  const unpaid = defined(orders.find(({ status }) => status === ORDER_STATUS.unpaid));
  const { payID } = await ask(apiMap.orderv2.createOrderTrade, { orderIDs: [unpaid.id] });

  const openings: Openings = {
    ROUTES_STORYBOOK: { group: 0 },
    ROUTES_TRANSPORT_WEBVIEW: web,
    ROUTES_VOSK_WEBVIEW: web,
    ROUTES_COMMON_WEBVIEW: web,
    ROUTES_CHAT_WEBVIEW: web,
    ROUTES_PUHUO_LOGS_WEBVIEW: web,
    ROUTES_ONEKEY_WEBVIEW: web,
    ROUTES_LINK_QQ_WEBVIEW: web,
    ROUTES_VIDEO_PLAYER_WEBVIEW: { ...web, url: '/videos/tops.mp4' },

    ROUTES_ACCOUNT_LOGIN_VERIFY: { type: 'login', mobilePhone: PHONE },
    ROUTES_ALI_LOGIN: { uri: web.url },
    ROUTES_USER_BIND_UP: { oauthInfo: { qq_open_id: '1' }, userInfo: { nick: '小满' }, type: 'qq' },
    ROUTES_ACCOUNT_PHONE_BINDUP_VERIFY: { phone: PHONE },
    ROUTES_ACCOUNT_PHONE_UPDATE_VERIFY: { phone: PHONE },
    ROUTES_ACCOUNT_PHONE_UPDATE_OLD_PHONE_VERIFY: { phone: PHONE },
    ROUTES_EMAIL_BINDUP_VERIFY: { email: EMAIL },
    ROUTES_EMAIL_UPDATE_VERIFY: { email: EMAIL },
    ROUTES_EMAIL_UPDATE_OLD_EMAIL_VERTIFY: { email: EMAIL },
    ROUTES_UPDATE_PASSWORD_CONFIRM: { oldPassword: 'tavo123' },
    ROUTES_SET_PASSWORD_SUBMIT_VERIFY: { phone: PHONE },
    ROUTES_SET_PASSWORD_CONFIRM: { passKey: '1', phone: PHONE },
    ROUTES_RETRIEVE_PW_VERIFY: { login_id: PHONE },
    ROUTES_RETRIEVE_PW_SUBMIT: { login_id: PHONE, passKey: '1' },
    ROUTES_PAYMENT_PW_CHANGE_INPUT: { oldPassword: '000000' },
    ROUTES_PAYMENT_PW_CHANGE_CONFIRM: { oldPassword: '000000', password: '000001' },
    ROUTES_CONNECT_ACCOUNT_WEBVIEW: { uri: web.url },
    ROUTES_USER_DATA_CHANGE: { title: '昵称', inputValue: '小满女装店' },
    ROUTES_CANCELLATION_RESULT: { code: 1, msg: '还有未完成的订单' },
    ROUTES_USER_CERTIFICATION_DETAIL: {
      info: { ...form, id: '1', type: 0, file: papers, status: CERTIFICATION_STATUS.success, reason: '' },
    },
    ROUTES_PERSONAL_CERTIFICATION_BASIC: { files: papers, idCard: { name: form.realName, number: form.idCard } },
    ROUTES_ENTERPRISE_CERTIFICATION_BASIC: { files: papers },
    ROUTES_ACCOUNT_HELPERS_DETAIL: { item: { id: 1, title: '如何绑定手机' } },

    ROUTES_USER_UPLOAD_RESULT: { keyword: '大衣' },
    ROUTES_ITEM_DETAIL: { id: GOODS },
    ROUTES_ITEM_SHARE_MULTI: { goodsInfo: goods },
    ROUTES_ITEM_SHARE_VIEWSHOT: { goodsInfo: goods },
    ROUTES_ITEM_SHARE_IMGS_SELECT: { goodsInfo: goods, chosen: [] },
    ROUTES_ITEM_SEARCH_TITLE: { item: goods },
    ROUTES_ITEM_SNAPSHOT: {
      itemId: GOODS,
      itemTitle: goods.item_title,
      itemPrice: goods.item_price,
      itemImg: goods.item_pic_url,
      itemNo: goods.item_no,
      color: '黑色',
      size: 'M',
      count: 2,
      shopId: STALL,
      shopName: '茉禾',
    },
    ROUTES_SEARCH_RESULT: { type: 'goods', keyword: '大衣' },
    ROUTES_SEARCH_STU_RESULT: { type: 'all', img_url: goods.item_pic_url },
    ROUTES_SEARCH_STU_RESULT_ALT: { type: 'all', img_url: goods.item_pic_url },
    ROUTES_USER_FOLLOW_SEARCH_RESULT: { type: 'goods', keyword: '衣' },
    ROUTES_SHOP_DETAIL: { id: STALL },
    ROUTES_SHOP_GOODS_SEARCH: { id: STALL },
    ROUTES_SEARCH_RESULT_SHOP: { id: STALL, keyword: '衣' },
    ROUTES_FACTORY_DETAIL: { id: 3100 },
    ROUTES_FACTORY_ORDER: { factoryID: '3100' },

    ROUTES_IM_CHAT: { toIMUserId: 's:42002' },
    ROUTES_NOTIFICATION_MESSAGE_PAGE: { type: NoticeMsgType.order },
    ROUTES_NOTIFICATION_SYSTEM_MSG: { title: '春节放假通知', app_content: '1月25日至2月3日停止发货。' },
    ROUTES_NOTIFICATION_SYSTEM_MSG_H5: { title: '春节放假通知', resource_url: web.url },

    ROUTES_ORDER_CONFIRM: {
      goods: cartOf(world, buyer)
        .slice(0, 3)
        .map((entry) => cartLine(world, entry)),
    },
    ROUTES_ORDER_CONFIRM_GOOD_LIST: { from: 'ROUTES_ORDER_CONFIRM', tap: '商品清单' },
    ROUTES_ORDER_GIFT_EDIT: { products: gifts.items, selectedItems: [] },
    ROUTES_ORDER_WRAP_EDIT: { products: boxes.items, selectedItems: [] },
    ROUTES_ORDER_VIEW_DETAILS: { title: '退款商品', details },

    ROUTES_PAYMENT_CENTER_ENTRY: { tradeId: payID },
    ROUTES_PAYMENT_CENTER_RESULT: { tradeId: paid.record.id },
    ROUTES_USER_WITHDRAW_ACCOUNT_EDIT: { type: 'add' },
    ROUTES_USER_WITHDRAW_DEPOSIT: { accountId: '1' },
    ROUTES_USER_WITHDRAW_DETAIL: {
      info: { id: '1', money: 10000, created: world.clock.now(), status: WITHDRAW_ORDER_STATUS.success, remark: '' },
    },
    ROUTES_BILL_DETAIL: { bill: defined(bills[0]) },
    ROUTES_BILL_DETAIL_DEPRECATE: { bill: defined(oldBills.items[0]?.list[0]) },

    ROUTES_ORDER_MY_ORDER: { nav: 'all' },
    ROUTES_ORDER_DETAIL: { orderId: sent.order.id },
    ROUTES_ORDER_SEARCH_RESULT: { keyword: sent.order.receiver, filterCode: 'receiver' },
    ROUTES_ORDER_EXPRESS_LIST: { orderId: sent.order.id },
    ROUTES_ORDER_EXPRESS_DETAIL: { orderId: sent.order.id, pkgId: sent.parcel.id },
    ROUTES_ORDER_STOCKOUT: { packageDetailIds: lacking.map(({ id }) => id) },
    ROUTES_REFUND_GOODS_SELECT: { type: 'apply', orderId: waiting.order.id, packageId: waiting.parcel.id },
    ROUTES_RETURN_GOODS_SELECT: { type: 'apply', orderId: sent.order.id, packageId: sent.parcel.id },
    ROUTES_REFUND_CONFIRM: { orderId: waiting.order.id, packageId: waiting.parcel.id, teamId: 421, details },
    ROUTES_RETURN_CONFIRM: { orderId: sent.order.id, packageId: sent.parcel.id, teamId: 421, details },
    ROUTES_REFUND_DETAIL: { id: applied(findRefund) },
    ROUTES_RETURN_DETAIL: { id: applied(findReturn) },

    ROUTES_NEWS_EDIT_GOOD: { editModel: true, post_id: 1 },
    ROUTES_VIDEO_PLAY_PAGE: { index: 0, videoFrom: 'search' },
  };
  return JSON.parse(inOwnAddresses(JSON.stringify(openings), `${address}/sandbox`)) as Openings;
};
