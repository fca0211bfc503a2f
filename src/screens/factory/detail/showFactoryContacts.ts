import type { FactoryDetail } from '@/framework/api/records/factory';
import { EShopContentType } from '@/parts/shop/contact/contactOptions';
import { showContactSheet } from '@/parts/shop/contact/showShopContactCard';

/** How a factory can be reached. */
export const showFactoryContacts = (factory: FactoryDetail): Promise<void> =>
  showContactSheet(
    {
      phone: [factory.contactNumber, factory.contactNumber2].filter(Boolean).join('/'),
      wangwang: factory.wangWang,
      qq: factory.qqNumber,
      wechat: factory.wechatNumber,
      address: factory.address,
    },
    { modalKey: 'FACTORY_CONTACT_MODAL', type: EShopContentType.FACTORY },
  );
