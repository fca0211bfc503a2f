import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { openSheet } from '@/components/overlay/openSheet';
import { CancelSheet } from '@/components/sheet/CancelSheet';
import * as Theme from '@/components/theme/Theme';
import type { ServiceContactItem } from '@/framework/api/records/notice';
import { EServiceContactType } from '@/framework/config/enums/pages';
import { Navigator } from '@/framework/navigation/Navigator';
import { handlePhoneClick } from '@/parts/shop/contact/phoneCalls';
import { openCustomerService } from '@/utils/message/customerService';

const contactActions: Readonly<Record<string, (value: string) => unknown>> = {
  [EServiceContactType.phone]: (number) => handlePhoneClick([number]),
  [EServiceContactType.offcialQQ]: (url) => Navigator.to('ROUTES_LINK_QQ_WEBVIEW', { url }),
  [EServiceContactType.chatWebView]: openCustomerService,
};

interface Props {
  items: readonly ServiceContactItem[];
  /** Called with the chosen contact, if any. */
  onClose: (item?: ServiceContactItem) => void;
}

const ServiceContent = ({ items, onClose }: Props) => (
  <CancelSheet onClose={onClose}>
    {items.map((item) => (
      <PressArea
        key={`${item.type} ${item.value}`}
        // Contact types that this version doesn't know do nothing.
        onPress={() => item.type in contactActions && onClose(item)}
        style={styles.row}
      >
        <Text style={styles.title}>{item.title}</Text>
        <Text numberOfLines={1} style={styles.subtitle}>
          {item.subtitle}
        </Text>
        <ZIcon type={GLYPHS.rightSmall} size={14} color={Theme.color_secondary} />
      </PressArea>
    ))}
  </CancelSheet>
);

/** How to reach customer service. The chosen contact opens once the sheet has closed. */
export const showServiceContactSheet = async (items: readonly ServiceContactItem[]): Promise<void> => {
  const options = { modalKey: 'service_contact_modal', maskClosable: true, label: '联系客服' };
  const chosen = await openSheet<ServiceContactItem>(options, (close) => (
    <ServiceContent items={items} onClose={close} />
  ));
  if (chosen) await contactActions[chosen.type]?.(chosen.value);
};

const styles = Theme.createStyle({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  title: { fontSize: 14, lineHeight: 20, fontWeight: Theme.text_weight_medium, color: Theme.color_theme_darker },
  subtitle: {
    flex: 1,
    marginLeft: 16,
    marginRight: 4,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'right',
    color: Theme.color_secondary,
  },
});
