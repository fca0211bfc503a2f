/**
 * Exports all services, one namespace for each folder, for code outside of `src`, such as tools. Screens import single
 * files instead, because importing this index loads every service.
 */
export * as Common from './common/Common';
export * as Decorators from './decorators/Decorators';
export * as ActionRecord from './actionRecord/ActionRecord';
export * as Viewable from './viewable/Viewable';
export * as Validators from './validators/Validators';
export * as Socket from './socket/Socket';
export * as Permissions from './permissions/Permissions';
export * as Gesture from './gesture/Gesture';
export * as DateUtils from './date/DateUtils';
export * as AppState from './appState/AppState';
export * as VideoUtils from './video/VideoUtils';
export * as CartUtils from './cart/CartUtils';
export * as OrderUtils from './order/OrderUtils';
export * as NewsUtils from './news/NewsUtils';
export * as HomeUtils from './home/HomeUtils';
export * as MarketUtils from './market/MarketUtils';
export * as ItemUtils from './item/ItemUtils';
export * as ShopUtils from './shop/ShopUtils';
export * as UserUtils from './user/UserUtils';
export * as UMeng from './share/UMeng';
export * as Wechat from './wechat/Wechat';
export * as UrlParser from './links/UrlParser';
export * as AdvertUtils from './advert/AdvertUtils';
export * as SearchUtils from './search/SearchUtils';
export * as ImageUtils from './image/ImageUtils';
export * as IMUtils from './im/IMUtils';
