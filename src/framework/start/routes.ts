import type { RouteName } from '../navigation/routeNames';
import { TabRouteMap } from '../navigation/routeNames';
import { Navigator } from '../navigation/Navigator';
import { lazyScreen } from './lazyScreen';
import { MainScreen } from './main/MainScreen';
import { planned } from './planned';

/** The screen of every route. A planned one opens a plain page with its name until it is built. */
export const routeConfigMap = {
  // App framework
  ROUTES_STORYBOOK: { screen: lazyScreen(() => import('../../screens/storybook/StoryBookScreen')) },
  ROUTES_MAIN: { screen: MainScreen },

  // Shared services
  ROUTES_TRANSPORT_WEBVIEW: { screen: lazyScreen(() => import('../../screens/webview/TransportWebviewScreen')) },
  ROUTES_VOSK_WEBVIEW: { screen: lazyScreen(() => import('../../screens/webview/VoskWebviewScreen')) },
  ROUTES_VIDEO_PLAYER_WEBVIEW: { screen: lazyScreen(() => import('../../screens/webview/VideoPlayerWebviewScreen')) },
  ROUTES_COMMON_WEBVIEW: { screen: lazyScreen(() => import('../../screens/webview/CommonWebviewScreen')) },
  ROUTES_LINK_QQ_WEBVIEW: { screen: lazyScreen(() => import('../../screens/webview/LinkQQWebviewScreen')) },
  ROUTES_CHAT_WEBVIEW: { screen: lazyScreen(() => import('../../screens/webview/ChatWebviewScreen')) },
  ROUTES_ONEKEY_WEBVIEW: { screen: lazyScreen(() => import('../../screens/webview/OnekeyWebviewScreen')) },
  ROUTES_PUHUO_LOGS_WEBVIEW: { screen: lazyScreen(() => import('../../screens/webview/PuhuoLogsWebviewScreen')) },
  ROUTES_QRCODE_SCAN: { screen: lazyScreen(() => import('../../screens/scan/QrcodeScanScreen')) },

  // Account
  ROUTES_USER_LOGIN: { screen: lazyScreen(() => import('../../screens/account/login/UserLoginScreen')) },
  ROUTES_ACCOUNT_ACCOUNTLOGIN: { screen: lazyScreen(() => import('../../screens/account/login/AccountLoginScreen')) },
  ROUTES_ACCOUNT_LOGIN_VERIFY: {
    screen: lazyScreen(() => import('../../screens/account/login/AccountLoginVerifyScreen')),
  },
  ROUTES_USER_BIND_UP: { screen: lazyScreen(() => import('../../screens/account/login/UserBindUpScreen')) },
  ROUTES_ALI_LOGIN: { screen: lazyScreen(() => import('../../screens/account/login/AliLoginScreen')) },
  ROUTES_UPDATE_PASSWORD_CHECK: {
    screen: lazyScreen(() => import('../../screens/account/security/password/UpdatePasswordCheck')),
  },
  ROUTES_UPDATE_PASSWORD_CONFIRM: {
    screen: lazyScreen(() => import('../../screens/account/security/password/UpdatePasswordConfirm')),
  },
  ROUTES_SET_PASSWORD_SUBMIT_VERIFY: {
    screen: lazyScreen(() => import('../../screens/account/security/password/SetPasswordSubmitVerify')),
  },
  ROUTES_SET_PASSWORD_CONFIRM: {
    screen: lazyScreen(() => import('../../screens/account/security/password/SetPasswordConfirm')),
  },
  ROUTES_RETRIEVE_PW_ENTRY: {
    screen: lazyScreen(() => import('../../screens/account/security/password/RetrievePasswordEntry')),
  },
  ROUTES_RETRIEVE_PW_VERIFY: {
    screen: lazyScreen(() => import('../../screens/account/security/password/RetrievePasswordVerify')),
  },
  ROUTES_RETRIEVE_PW_SUBMIT: {
    screen: lazyScreen(() => import('../../screens/account/security/password/RetrievePasswordSubmit')),
  },
  ROUTES_PAYMENT_PASSWORD_RESET: {
    screen: lazyScreen(() => import('../../screens/account/security/payment/PaymentPasswordResetScreen')),
  },
  ROUTES_PAYMENT_PW_CHANGE_ENTRY: {
    screen: lazyScreen(() => import('../../screens/account/security/payment/PaymentPasswordChangeEntry')),
  },
  ROUTES_PAYMENT_PW_CHANGE_INPUT: {
    screen: lazyScreen(() => import('../../screens/account/security/payment/PaymentPasswordChangeInput')),
  },
  ROUTES_PAYMENT_PW_CHANGE_CONFIRM: {
    screen: lazyScreen(() => import('../../screens/account/security/payment/PaymentPasswordChangeConfirm')),
  },
  ROUTES_EMAIL_BINDUP_INPUT: {
    screen: lazyScreen(() => import('../../screens/account/security/email/EmailBindupInput')),
  },
  ROUTES_EMAIL_BINDUP_VERIFY: {
    screen: lazyScreen(() => import('../../screens/account/security/email/EmailBindupVerify')),
  },
  ROUTES_EMAIL_UPDATE_OLD_EMAIL_INPUT: {
    screen: lazyScreen(() => import('../../screens/account/security/email/EmailUpdateOldEmailInput')),
  },
  ROUTES_EMAIL_UPDATE_OLD_EMAIL_VERTIFY: {
    screen: lazyScreen(() => import('../../screens/account/security/email/EmailUpdateOldEmailVerify')),
  },
  ROUTES_EMAIL_UPDATE_INPUT: {
    screen: lazyScreen(() => import('../../screens/account/security/email/EmailUpdateInput')),
  },
  ROUTES_EMAIL_UPDATE_VERIFY: {
    screen: lazyScreen(() => import('../../screens/account/security/email/EmailUpdateVerify')),
  },
  ROUTES_ACCOUNT_PHONE_BINDUP_INPUT: {
    screen: lazyScreen(() => import('../../screens/account/security/phone/AccountPhoneBindupInput')),
  },
  ROUTES_ACCOUNT_PHONE_BINDUP_VERIFY: {
    screen: lazyScreen(() => import('../../screens/account/security/phone/AccountPhoneBindupVerify')),
  },
  ROUTES_ACCOUNT_PHONE_UPDATE_INPUT: {
    screen: lazyScreen(() => import('../../screens/account/security/phone/AccountPhoneUpdateInput')),
  },
  ROUTES_ACCOUNT_PHONE_UPDATE_VERIFY: {
    screen: lazyScreen(() => import('../../screens/account/security/phone/AccountPhoneUpdateVerify')),
  },
  ROUTES_ACCOUNT_PHONE_UPDATE_OLD_PHONE_INPUT: {
    screen: lazyScreen(() => import('../../screens/account/security/phone/AccountPhoneUpdateOldPhoneInput')),
  },
  ROUTES_ACCOUNT_PHONE_UPDATE_OLD_PHONE_VERIFY: {
    screen: lazyScreen(() => import('../../screens/account/security/phone/AccountPhoneUpdateOldPhoneVerify')),
  },
  ROUTES_ACCOUNT_CANCELLATION: {
    screen: lazyScreen(() => import('../../screens/account/cancellation/AccountCancellationScreen')),
  },
  ROUTES_USER_SETTING_PAGE: { screen: lazyScreen(() => import('../../screens/account/settings/UserSettingScreen')) },
  ROUTES_USER_PERSIONAL_INFO: {
    screen: lazyScreen(() => import('../../screens/account/settings/UserPersonalInfoScreen')),
  },
  ROUTES_USER_PRIVACY_SETTING: {
    screen: lazyScreen(() => import('../../screens/account/settings/UserPrivacySettingScreen')),
  },
  ROUTES_ACCOUNT_SECURITY: { screen: lazyScreen(() => import('../../screens/account/security/AccountSecurityScreen')) },
  ROUTES_ACCOUNT_CONNECT: { screen: lazyScreen(() => import('../../screens/account/binding/AccountConnectScreen')) },
  ROUTES_CONNECT_ACCOUNT_WEBVIEW: {
    screen: lazyScreen(() => import('../../screens/account/binding/ConnectAccountWebViewScreen')),
  },
  ROUTES_ABOUT_TAVO: { screen: lazyScreen(() => import('../../screens/account/settings/AboutTavoScreen')) },
  ROUTES_HELP_CENTER: { screen: lazyScreen(() => import('../../screens/account/help/HelpCenterScreen')) },
  ROUTES_CUSTOMER_SERVICE: { screen: lazyScreen(() => import('../../screens/account/help/CustomerServiceScreen')) },
  ROUTES_CREATE_SHOP_AGREEMENT: {
    screen: lazyScreen(() => import('../../screens/account/help/CreateShopAgreementScreen')),
  },
  ROUTES_ACCOUNT_HELPERS_DETAIL: {
    screen: lazyScreen(() => import('../../screens/account/help/AccountHelpersDetailScreen')),
  },
  ROUTES_ACCOUNT_HELPERS_MENU: {
    screen: lazyScreen(() => import('../../screens/account/help/AccountHelpersMenuScreen')),
  },
  ROUTES_CANCELLATION_ENTRY: {
    screen: lazyScreen(() => import('../../screens/account/cancellation/AccountCancellationScreen')),
  },
  ROUTES_CANCELLATION_NOTICE: {
    screen: lazyScreen(() => import('../../screens/account/cancellation/CancellationNoticeScreen')),
  },
  ROUTES_CANCELLATION_SHOPS: {
    screen: lazyScreen(() => import('../../screens/account/cancellation/CancellationShopsScreen')),
  },
  ROUTES_CANCELLATION_RESULT: {
    screen: lazyScreen(() => import('../../screens/account/cancellation/CancellationResultScreen')),
  },

  // Home and browsing
  ROUTES_SITE_MENU: { screen: lazyScreen(() => import('../../screens/home/sitemenu/SiteMenuScreen')) },
  ROUTES_MARKET_GOODCATEGORY: {
    screen: lazyScreen(() => import('../../screens/home/categories/MarketGoodCategoryScreen')),
  },
  ROUTES_PROMOTE_TOPIC: { screen: lazyScreen(() => import('../../screens/home/PromoteTopicScreen')) },

  // Upload and share
  ROUTES_USER_UPLOAD_SETTING: { screen: lazyScreen(() => import('../../screens/upload/UserUploadSettingScreen')) },
  ROUTES_USER_DATEPICKER: { screen: lazyScreen(() => import('../../screens/upload/UserDatePickerScreen')) },
  ROUTES_USER_UPLOAD_RECORD: { screen: lazyScreen(() => import('../../screens/upload/UserUploadRecordScreen')) },
  ROUTES_USER_UPLOAD_SEARCH: { screen: lazyScreen(() => import('../../screens/upload/UserUploadSearchScreen')) },
  ROUTES_USER_UPLOAD_RESULT: { screen: lazyScreen(() => import('../../screens/upload/UserUploadResultScreen')) },

  // Item detail
  ROUTES_ITEM_DETAIL: { screen: lazyScreen(() => import('../../screens/item/detail/ItemDetailScreen')) },
  ROUTES_ITEM_SHARE_MULTI: { screen: lazyScreen(() => import('../../screens/share/ItemShareMultiScreen')) },
  ROUTES_ITEM_SHARE_VIEWSHOT: { screen: lazyScreen(() => import('../../screens/share/ItemShareViewshotScreen')) },
  ROUTES_ITEM_SHARE_IMGS_SELECT: { screen: lazyScreen(() => import('../../screens/share/ItemShareImgsSelectScreen')) },
  ROUTES_ITEM_SEARCH_TITLE: { screen: lazyScreen(() => import('../../screens/search/ItemSearchTitleScreen')) },
  ROUTES_ITEM_SNAPSHOT: { screen: lazyScreen(() => import('../../screens/item/ItemSnapshotScreen')) },

  // Search
  ROUTES_SEARCH_ENTRY: { screen: lazyScreen(() => import('../../screens/search/SearchEntryScreen')) },
  ROUTES_SEARCH_RESULT: { screen: lazyScreen(() => import('../../screens/search/SearchResultScreen')) },
  ROUTES_SEARCH_STU_RESULT: { screen: lazyScreen(() => import('../../screens/search/picture/SearchStuResultScreen')) },
  ROUTES_SEARCH_STU_RESULT_ALT: {
    screen: lazyScreen(() => import('../../screens/search/picture/SearchStuResultScreen')),
  },
  ROUTES_SEARCH_KIDSWEAR: { screen: lazyScreen(() => import('../../screens/search/SearchKidswearScreen')) },
  ROUTES_SEARCH_QUALITY: { screen: lazyScreen(() => import('../../screens/search/SearchQualityScreen')) },
  ROUTES_SEARCH_FREE_SHIPPING: { screen: lazyScreen(() => import('../../screens/search/SearchFreeShippingScreen')) },
  ROUTES_SEARCH_HOMEWARE: { screen: lazyScreen(() => import('../../screens/search/SearchHomewareScreen')) },

  // Shops and market
  ROUTES_SHOP_FLAGSHIP: { screen: lazyScreen(() => import('../../screens/shop/ShopFlagshipScreen')) },
  ROUTES_SHOP_SUPPLY_CHAIN: { screen: lazyScreen(() => import('../../screens/shop/ShopSupplyChainScreen')) },
  ROUTES_SHOP_DETAIL: { screen: lazyScreen(() => import('../../screens/shop/ShopDetailScreen')) },
  ROUTES_SHOP_GOODS_SEARCH: { screen: lazyScreen(() => import('../../screens/shop/ShopGoodsSearchScreen')) },
  ROUTES_SEARCH_RESULT_SHOP: { screen: lazyScreen(() => import('../../screens/shop/SearchResultShopScreen')) },
  ROUTES_SHOP_RANKING: { screen: lazyScreen(() => import('../../screens/shop/ShopRankingScreen')) },
  ROUTES_SHOP_RANK_LIST: { screen: lazyScreen(() => import('../../screens/shop/ShopRankListScreen')) },

  // Cart and order placing
  ROUTES_CART: { screen: lazyScreen(() => import('../../screens/order/cart/CartScreen')) },
  ROUTES_ADDRESS_LIST: { screen: lazyScreen(() => import('../../screens/order/address/AddressListScreen')) },
  ROUTES_ADDRESS_EDIT: { screen: lazyScreen(() => import('../../screens/order/address/AddressEditScreen')) },
  ROUTES_SEND_ADDRESS_LIST: { screen: lazyScreen(() => import('../../screens/order/address/SendAddressListScreen')) },
  ROUTES_SEND_ADDRESS_EDIT: { screen: lazyScreen(() => import('../../screens/order/address/SendAddressEditScreen')) },
  ROUTES_ORDER_CONFIRM: { screen: lazyScreen(() => import('../../screens/order/confirm/OrderConfirmScreen')) },
  ROUTES_ORDER_CONFIRM_GOOD_LIST: {
    screen: lazyScreen(() => import('../../screens/order/confirm/goods/GoodListScreen')),
  },
  ROUTES_ORDER_GIFT_EDIT: { screen: lazyScreen(() => import('../../screens/order/confirm/products/GiftEditScreen')) },
  ROUTES_ORDER_WRAP_EDIT: { screen: lazyScreen(() => import('../../screens/order/confirm/products/WrapEditScreen')) },
  ROUTES_ORDER_VIEW_DETAILS: {
    screen: lazyScreen(() => import('../../screens/order/afterSale/OrderViewDetailsScreen')),
  },

  // Orders and after-sale
  ROUTES_ORDER_MY_ORDER: { screen: lazyScreen(() => import('../../screens/order/mine/OrderMyOrderScreen')) },
  ROUTES_ORDER_DETAIL: { screen: lazyScreen(() => import('../../screens/order/detail/OrderDetailScreen')) },
  ROUTES_ORDER_SEARCH_ENTRY: {
    screen: lazyScreen(() => import('../../screens/order/mine/search/OrderSearchEntryScreen')),
  },
  ROUTES_ORDER_SEARCH_RESULT: {
    screen: lazyScreen(() => import('../../screens/order/mine/search/OrderSearchResultScreen')),
  },
  ROUTES_ORDER_EXPRESS_DETAIL: {
    screen: lazyScreen(() => import('../../screens/order/express/OrderExpressDetailScreen')),
  },
  ROUTES_ORDER_EXPRESS_LIST: { screen: lazyScreen(() => import('../../screens/order/express/OrderExpressListScreen')) },
  ROUTES_ORDER_STOCKOUT: {
    screen: lazyScreen(() => import('../../screens/order/afterSale/stockout/OrderStockoutScreen')),
  },
  ROUTES_REFUND_GOODS_SELECT: {
    screen: lazyScreen(() => import('../../screens/order/afterSale/choose/RefundGoodsSelectScreen')),
  },
  ROUTES_RETURN_GOODS_SELECT: {
    screen: lazyScreen(() => import('../../screens/order/afterSale/choose/ReturnGoodsSelectScreen')),
  },
  ROUTES_REFUND_CONFIRM: {
    screen: lazyScreen(() => import('../../screens/order/afterSale/refund/RefundConfirmScreen')),
  },
  ROUTES_REFUND_DETAIL: { screen: lazyScreen(() => import('../../screens/order/afterSale/refund/RefundDetailScreen')) },
  ROUTES_RETURN_CONFIRM: {
    screen: lazyScreen(() => import('../../screens/order/afterSale/return/ReturnConfirmScreen')),
  },
  ROUTES_RETURN_DETAIL: { screen: lazyScreen(() => import('../../screens/order/afterSale/return/ReturnDetailScreen')) },

  // Wallet and payment
  ROUTES_PAYMENT_CENTER_ENTRY: { screen: lazyScreen(() => import('../../screens/wallet/PaymentCenterEntryScreen')) },
  ROUTES_PAYMENT_CENTER_RESULT: { screen: lazyScreen(() => import('../../screens/wallet/PaymentCenterResultScreen')) },
  ROUTES_USER_BALANCE: { screen: lazyScreen(() => import('../../screens/wallet/UserBalanceScreen')) },
  ROUTES_USER_WITHDRAW_ACCOUNTS: {
    screen: lazyScreen(() => import('../../screens/wallet/UserWithdrawAccountsScreen')),
  },
  ROUTES_USER_WITHDRAW_ACCOUNT_EDIT: {
    screen: lazyScreen(() => import('../../screens/wallet/UserWithdrawAccountEditScreen')),
  },
  ROUTES_USER_WITHDRAW_DEPOSIT: { screen: lazyScreen(() => import('../../screens/wallet/UserWithdrawDepositScreen')) },
  ROUTES_USER_CHARGE: { screen: lazyScreen(() => import('../../screens/wallet/UserChargeScreen')) },
  ROUTES_USER_FREEZE_WITHDRAW_ORDERS: {
    screen: lazyScreen(() => import('../../screens/wallet/UserFreezeWithdrawOrdersScreen')),
  },
  ROUTES_USER_WITHDRAW_DETAIL: { screen: lazyScreen(() => import('../../screens/wallet/UserWithdrawDetailScreen')) },
  ROUTES_BILL_LIST_DEPRECATE: { screen: lazyScreen(() => import('../../screens/wallet/BillListDeprecateScreen')) },
  ROUTES_BILL_DETAIL_DEPRECATE: { screen: lazyScreen(() => import('../../screens/wallet/BillDetailDeprecateScreen')) },
  ROUTES_BILL_LIST: { screen: lazyScreen(() => import('../../screens/wallet/BillListScreen')) },
  ROUTES_BILL_DETAIL: { screen: lazyScreen(() => import('../../screens/wallet/BillDetailScreen')) },
  ROUTES_USER_CERTIFICATION_LIST: {
    screen: lazyScreen(() => import('../../screens/account/certification/UserCertificationListScreen')),
  },
  ROUTES_USER_CERTIFICATION_DETAIL: {
    screen: lazyScreen(() => import('../../screens/account/certification/UserCertificationDetailScreen')),
  },
  ROUTES_PERSONAL_CERTIFICATION_BASIC: {
    screen: lazyScreen(() => import('../../screens/account/certification/PersonalCertificationBasicScreen')),
  },
  ROUTES_PERSONAL_CERTIFICATION_ID_CARD: {
    screen: lazyScreen(() => import('../../screens/account/certification/PersonalCertificationIdCardScreen')),
  },
  ROUTES_ENTERPRISE_CERTIFICATION_BASIC: {
    screen: lazyScreen(() => import('../../screens/account/certification/EnterpriseCertificationBasicScreen')),
  },
  ROUTES_ENTERPRISE_CERTIFICATION_ID_CARD: {
    screen: lazyScreen(() => import('../../screens/account/certification/EnterpriseCertificationIdCardScreen')),
  },

  // User centre and follows
  ROUTES_MY_FOLLOW: { screen: lazyScreen(() => import('../../screens/user/MyFollowScreen')) },
  ROUTES_USER_FOLLOW_SEARCH_RESULT: {
    screen: lazyScreen(() => import('../../screens/user/UserFollowSearchResultScreen')),
  },
  ROUTES_USER_FOLLOW_NEW: { screen: lazyScreen(() => import('../../screens/user/UserFollowNewScreen')) },
  ROUTES_USER_BROWSW_RECORD: { screen: lazyScreen(() => import('../../screens/user/UserBrowseRecordScreen')) },

  // Seller tools
  ROUTES_USER_SHOP_PRESIONAL_INFO: planned('UserShopPersonalInfoScreen'),
  ROUTES_USER_DATA_CHANGE: { screen: lazyScreen(() => import('../../screens/account/settings/UserDataChangeScreen')) },
  ROUTES_SHOP_USER_PHONE_CHANGE: planned('ShopUserPhoneChangeScreen'),
  ROUTES_SHOP_USER_PRICE_CHANGE: planned('ShopUserPriceChangeScreen'),
  ROUTES_USER_CREATE_SHOP: planned('UserCreateShopScreen'),
  ROUTES_USER_CREATE_SHOP_DETAIL: planned('UserCreateShopDetailScreen'),
  ROUTES_USER_CREATE_SHOP_TIPS: planned('UserCreateShopTipsScreen'),
  ROUTES_USER_CREATE_SHOP_FAILURE: planned('UserCreateShopFailureScreen'),
  ROUTES_USER_SHOP_CONNECT_TAOBAO: planned('UserShopConnectTaobaoScreen'),
  ROUTES_USER_SHOP_TREND: planned('UserShopTrendScreen'),
  ROUTES_USER_GOODS_TREND: planned('UserGoodsTrendScreen'),
  ROUTES_SHOP_UPLOAD_RECORD: planned('ShopUploadRecordScreen'),
  ROUTES_SHOP_STOCK_MANAGE: planned('ShopStockManageScreen'),
  ROUTES_SHOP_GOODS_MANAGE: planned('ShopGoodsManageScreen'),
  ROUTES_SHOP_STOCKS_MODIFY: planned('ShopStocksModifyScreen'),
  ROUTES_SHOP_PRICE_MODIFY: planned('ShopPriceModifyScreen'),
  ROUTES_SHOP_SET_PRICE: planned('ShopSetPriceScreen'),
  ROUTES_POINTS_HOME: planned('PointsHomeScreen'),
  ROUTES_POINTS_DETAILS: planned('PointsDetailsScreen'),
  ROUTES_POINTS_MY_ADS: planned('PointsMyAdsScreen'),
  ROUTES_POINTS_SELECT_AD_GOOD: planned('PointsSelectAdGoodScreen'),

  // Messages and IM
  ROUTES_NOTIFICATION: { screen: lazyScreen(() => import('../../screens/message/NotificationScreen')) },
  ROUTES_NOTIFICATION_MESSAGE_PAGE: {
    screen: lazyScreen(() => import('../../screens/message/notices/NotificationMessageScreen')),
  },
  ROUTES_NOTIFICATION_SYSTEM_MSG: {
    screen: lazyScreen(() => import('../../screens/message/system/NotificationSystemMsgScreen')),
  },
  ROUTES_NOTIFICATION_SYSTEM_MSG_H5: {
    screen: lazyScreen(() => import('../../screens/message/system/NotificationSystemMsgH5Screen')),
  },
  ROUTES_NOTIFICATION_REPORTED_BILLS: {
    screen: lazyScreen(() => import('../../screens/message/bills/NotificationReportedBillsScreen')),
  },
  ROUTES_IM_CHAT: { screen: lazyScreen(() => import('../../screens/message/chat/ImChatScreen')) },

  // Live and video
  ROUTES_VIDEO_MAIN_SCREEN: planned('VideoMainScreen'),
  ROUTES_VIDEO_SELECT_CATEGORY: planned('VideoSelectCategoryScreen'),
  ROUTES_VIDEO_FILTER_CATEGORY: planned('VideoFilterCategoryScreen'),
  ROUTES_VIDEO_SEARCH_ENTRY: planned('VideoSearchEntryScreen'),
  ROUTES_VIDEO_SEARCH_RESULT: planned('VideoSearchResultScreen'),
  ROUTES_VIDEO_PLAY_PAGE: planned('VideoPlayScreen'),
  ROUTES_LIVE_LIST: planned('LiveListScreen'),
  ROUTES_LIVE_INTRO: planned('LiveIntroScreen'),
  ROUTES_OLD_LIVE_INTRO: planned('OldLiveIntroScreen'),

  // Distribution circle
  ROUTES_NEWS_SELECT_SHOP: planned('NewsSelectShopScreen'),
  ROUTES_NEWS_SELECT_GOOD: planned('NewsSelectGoodScreen'),
  ROUTES_NEWS_SEARCH_ENTRY: planned('NewsSearchEntryScreen'),
  ROUTES_NEWS_SEARCH_RESULT: planned('NewsSearchResultScreen'),
  ROUTES_NEWS_EDIT_GOOD: planned('NewsEditGoodScreen'),
  ROUTES_NEWS_EDIT_GOOD_IMAGE_SWIPER: planned('NewsEditGoodImageSwiperScreen'),
  ROUTES_NEWS_MY_NEWS: planned('NewsMyNewsScreen'),
  ROUTES_NEWS_SEARCH_NEWS: planned('NewsSearchNewsScreen'),
  ROUTES_NEWS_SEARCH_NEWS_RESULT: planned('NewsSearchNewsResultScreen'),

  // Factories
  ROUTES_FACTORY_LIST: { screen: lazyScreen(() => import('../../screens/factory/FactoryListScreen')) },
  ROUTES_FACTORY_DETAIL: { screen: lazyScreen(() => import('../../screens/factory/FactoryDetailScreen')) },
  ROUTES_FACTORY_ORDER: { screen: lazyScreen(() => import('../../screens/factory/FactoryOrderScreen')) },

  // Legacy orders
  ROUTES_ORDER_MY_ORDER_DEPRECATE: planned('OrderMyOrderDeprecateScreen'),
  ROUTES_ORDER_SEARCH_RESULT_DEPRECATE: planned('OrderSearchResultDeprecateScreen'),
  ROUTES_REFUND_GOODS_SELECT_DEPRECATE: planned('RefundGoodsSelectDeprecateScreen'),
  ROUTES_RETURN_GOODS_SELECT_DEPRECATE: planned('ReturnGoodsSelectDeprecateScreen'),
  ROUTES_REFUND_CONFIRM_DEPRECATE: planned('RefundConfirmDeprecateScreen'),
  ROUTES_REFUND_DETAIL_DEPRECATE: planned('RefundDetailDeprecateScreen'),
  ROUTES_RETURN_CONFIRM_DEPRECATE: planned('ReturnConfirmDeprecateScreen'),
  ROUTES_RETURN_DETAIL_DEPRECATE: planned('ReturnDetailDeprecateScreen'),
  ROUTES_EXPRESS_DETAIL_DEPRECATE: planned('ExpressDetailDeprecateScreen'),
} satisfies Record<RouteName, { screen: unknown }>;

export const entryRoute = 'ROUTES_MAIN';

export { TabRouteMap };

/** Several of these can be open at once; every other screen is returned to where it already is. */
Navigator.setMultiRouteWhiteList([
  'ROUTES_ITEM_DETAIL',
  'ROUTES_SHOP_DETAIL',
  'ROUTES_SHOP_GOODS_SEARCH',
  'ROUTES_SEARCH_STU_RESULT',
  'ROUTES_SEARCH_STU_RESULT_ALT',
  'ROUTES_SEARCH_RESULT',
  'ROUTES_SEARCH_RESULT_SHOP',
  'ROUTES_NOTIFICATION',
  'ROUTES_NOTIFICATION_MESSAGE_PAGE',
  'ROUTES_CART',
  'ROUTES_VOSK_WEBVIEW',
  'ROUTES_FACTORY_DETAIL',
]);
