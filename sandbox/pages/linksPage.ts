import { layout, linkList } from './layout';

/** One link for each screen that the app can open from a link: for trying them by hand. */
const links = [
  ['搜索结果', '/pages/search-entry/search-result?keyword=T恤&sort=new_desc'],
  ['同款', '/pages/search/stu?img_url=/pictures/goods/t-shirt/黑色/0.jpg&gid=4200101'],
  ['童装', '/pages/kidswear'],
  ['包邮专区', '/pages/freeShippingSpecial'],
  ['家居服', '/pages/homewear'],
  ['登录', '/pages/links#signup'],
  ['新品', '/pages/discover'],
  ['工厂', '/pages/gongchang/12'],
  ['找工厂', '/pages/gongchang/list'],
  ['旗舰店', '/pages/qijian'],
  ['排行榜', '/pages/ranklist?cate_type=3'],
  ['档口', '/pages/shop?shop_id=42001'],
  ['宝贝', '/pages/goods/details.html?gid=4200101'],
  ['新版宝贝', '/pages/item/4200102'],
  ['帮助中心', '/pages/wap/faq/index'],
] as const;

export const linksPage = (): string => layout('平台链接', linkList(links));
