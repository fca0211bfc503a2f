import { showAction } from '@/components/overlay/showAction';
import { Toast } from '@/components/overlay/Toast';
import type { DictionaryLinks } from '@/framework/api/records/dictionary';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { clipboard } from '@/platform/clipboard';
import { delayPromise } from '@/utils/common/delayPromise';
import { openApp } from '@/utils/links/openApp';
import type { Contact, ContactOption } from './contactOptions';
import { handlePhoneClick } from './phoneCalls';

/** Milliseconds to read that the id was copied, before WeChat opens. */
const READING_TIME = 700;

/** Links to the pages of goods and shops in the Taobao app. */
const taobaoApp = {
  itemUrl: 'taobao://item.taobao.com/item.htm?id=',
  shopUrl: 'taobao://shop.m.taobao.com/shop/shop_index.htm?shop_id=',
};

const linksOf = (): Partial<DictionaryLinks> => Store.get(STATEKEYS.DICTIONARY_LINKS) ?? {};

/** Opens a Wangwang chat with the stall: about the goods, in its Taobao shop, or by its name. */
const openWangwang = async (name: string, { item_shop_id }: Contact, itemId?: number): Promise<void> => {
  const { taobao = taobaoApp, QianNiu, WangXin } = linksOf();
  if (itemId) return openApp({ name: 'taobao', url: taobao.itemUrl + itemId });
  if (item_shop_id) return openApp({ name: 'taobao', url: taobao.shopUrl + item_shop_id });
  await clipboard.setText(name);
  return showAction('请前往千牛或旺信搜索旺旺号联系档口', '未找到档口的淘宝店，已复制旺旺号', [
    { text: '前往千牛', onPress: () => openApp(QianNiu) },
    { text: '前往旺信', onPress: () => openApp(WangXin) },
  ]);
};

/** Opens the app or the dialog of a contact option. */
export const openContact = async ({ type, value }: ContactOption, contact: Contact, itemId?: number): Promise<void> => {
  const { wechat, qq } = linksOf();
  switch (type) {
    case 'wechat':
      await clipboard.setText(value);
      Toast.info('已复制微信号', 1);
      await delayPromise(READING_TIME);
      return openApp(wechat);
    case 'phone':
      return handlePhoneClick(value.split('/'));
    case 'wangwang':
      return openWangwang(value, contact, itemId);
    case 'qq':
      await clipboard.setText(value);
      return openApp(qq?.name === 'QQ' ? { ...qq, url: qq.url + value } : qq);
    case 'address':
      await clipboard.setText(value);
      return Toast.info('已复制地址', 1);
  }
};
