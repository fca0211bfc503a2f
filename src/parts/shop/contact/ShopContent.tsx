import { Text, View } from 'react-native';
import { CancelSheet } from '@/components/sheet/CancelSheet';
import * as Theme from '@/components/theme/Theme';
import { contactOptions, EShopContentType, type Contact, type ContactOption } from './contactOptions';
import { FlexItem } from './FlexItem';

interface Props {
  shopInfo: Contact;
  type?: EShopContentType;
  /** Closes the sheet with the chosen option. */
  onClose: (choice?: ContactOption | 'chat') => void;
}

/** The contact options of a stall or a factory. */
export const ShopContent = ({ shopInfo, type = EShopContentType.SHOP, onClose }: Props) => {
  const options = contactOptions(shopInfo, type);
  const isStall = type === EShopContentType.SHOP;
  return (
    <CancelSheet onClose={onClose}>
      {options.length > 0 && (
        <>
          {isStall && <Text style={styles.tip}>货源问题（是否现货、退换货等）建议您咨询档口</Text>}
          {options.map((option) => (
            <FlexItem
              key={option.type}
              name={option.name}
              value={option.value || (option.type === 'phone' ? '' : '暂无')}
              onPress={() => onClose(option)}
            />
          ))}
          <View style={styles.gap} />
        </>
      )}
      {isStall && Boolean(shopInfo.kefu_info?.is_app_im_on) && (
        <FlexItem isBlod name="档口客服" value="在线咨询" onPress={() => onClose('chat')} />
      )}
    </CancelSheet>
  );
};

const styles = Theme.createStyle({
  tip: {
    ...Theme.borderStyle.border_bottom_shallow,
    width: Theme.SCREEN_WIDTH - 40,
    alignSelf: 'center',
    paddingVertical: 14,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: '600',
    color: Theme.color_base_,
  },
  gap: { height: 8, backgroundColor: Theme.color_background_gray },
});
