import { ESite } from '@/framework/config/enums/sites';
import type { ShopDetail } from '@/utils/shop/ShopDetail';

export const EShopContentType = { SHOP: 'shop', FACTORY: 'factory' } as const;
export type EShopContentType = (typeof EShopContentType)[keyof typeof EShopContentType];

/** The contacts of a stall, or the same fields of a factory. */
export type Contact = Partial<
  Pick<
    ShopDetail,
    | 'shop_id'
    | 'zdid'
    | 'shop_name'
    | 'is_gold'
    | 'wechat'
    | 'phone'
    | 'wangwang'
    | 'item_user_nick'
    | 'item_shop_id'
    | 'qq'
    | 'address'
    | 'kefu_info'
  >
>;

export type ContactType = 'wechat' | 'phone' | 'wangwang' | 'qq' | 'address';

export interface ContactOption {
  type: ContactType;
  name: string;
  /** Empty when the option can't be pressed. */
  value: string;
}

const names: Record<ContactType, string> = {
  wechat: '微信',
  phone: '电话',
  wangwang: '旺旺',
  qq: 'QQ',
  address: '地址',
};

/** The options in the sheet's order. Some have a row even without a value. */
export const contactOptions = (contact: Contact, contentType: EShopContentType): ContactOption[] => {
  const isFactory = contentType === EShopContentType.FACTORY;
  if (!isFactory && !contact.kefu_info?.is_app_contact_on) return [];
  const values: Record<ContactType, string | undefined> = {
    wechat: contact.wechat ?? '',
    phone: contact.zdid === ESite.ST ? undefined : (contact.phone ?? ''),
    wangwang: contact.wangwang || contact.item_user_nick || undefined,
    qq: contact.qq ?? '',
    address: contact.address || undefined,
  };
  return (Object.keys(names) as ContactType[]).flatMap((type) => {
    const value = values[type];
    return value === undefined ? [] : { type, name: `${isFactory ? '工厂' : '档口'}${names[type]}`, value };
  });
};
