import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { LegacyRefundReturnDetail } from '@/framework/api/records/legacyOrder';
import { Navigator } from '@/framework/navigation/Navigator';
import { NO_TRACKING } from '@/screens/order/express/trackingTexts';

/** The latest that is known of the parcel that goes back. */
export const TrackingCard = ({ record }: { record: LegacyRefundReturnDetail }) => {
  const { order_id: orderId, list, return_express } = record;
  const { expressNo, items } = return_express;
  const open = (): void =>
    Navigator.to('ROUTES_EXPRESS_DETAIL_DEPRECATE', { orderId, orderSonId: list[0]?.order_son_id, expressNo });
  return (
    <PressArea pressedOpacity={Theme.press.card} onPress={open} style={styles.card}>
      <ZIcon type={GLYPHS.onItsWay} size={18} color={Theme.color_system_btn} />
      <Text numberOfLines={2} style={styles.latest}>
        {items[0]?.context || NO_TRACKING}
      </Text>
      <ZIcon type={GLYPHS.right} size={14} color={Theme.color_default_font} />
    </PressArea>
  );
};

const styles = Theme.createStyle({
  card: {
    minHeight: 72,
    // Overlaps the banner.
    marginTop: -10,
    marginHorizontal: 16,
    marginBottom: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: Theme.color_background,
  },
  latest: { flex: 1, marginHorizontal: 12, fontSize: 14, lineHeight: 20, color: Theme.color_base_ },
});
