import { Image, Text, View } from 'react-native';
import { BaseBubble } from '@/components/badge/BaseBubble';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import order_all from '@/components/vosk-img/order_all.png';
import order_done from '@/components/vosk-img/order_done.png';
import order_on_way from '@/components/vosk-img/order_on_way.png';
import order_wait_pay from '@/components/vosk-img/order_wait_pay.png';
import order_wait_send from '@/components/vosk-img/order_wait_send.png';
import { useStored } from '@/framework/store/useStored';
import { getOrderCount } from '@/utils/order/orderNavs';
import { openWithLogin } from '@/utils/user/openWithLogin';

const shortcuts = [
  { title: '待付款', nav: 'unpaid', icon: order_wait_pay },
  { title: '待发货', nav: 'waitDelivery', icon: order_wait_send },
  { title: '配送中', nav: 'delivering', icon: order_on_way },
  { title: '交易成功', nav: 'success', icon: order_done },
  { title: '全部订单', nav: 'all', icon: order_all },
];

const HIGHEST = 99;

const Shortcut = ({ title, nav, icon }: (typeof shortcuts)[number]) => {
  const count = useStored(() => getOrderCount(nav));
  return (
    <PressArea
      aria-label={count > 0 ? `${title} ${count}` : title}
      onPress={openWithLogin('ROUTES_ORDER_MY_ORDER', { nav })}
      style={styles.cell}
    >
      <Text numberOfLines={Theme.nameLines} style={styles.title}>
        {title}
      </Text>
      <View>
        <Image source={icon} style={styles.icon} />
        {count > 0 && <BaseBubble text={count > HIGHEST ? ' ··· ' : String(count)} style={styles.badge} />}
      </View>
    </PressArea>
  );
};

/** Shortcuts to the buyer's orders, by their state. */
export const UserOrderShortcuts = () => (
  <View style={styles.card}>
    {shortcuts.map((shortcut) => (
      <Shortcut key={shortcut.nav} {...shortcut} />
    ))}
  </View>
);

const styles = Theme.createStyle({
  card: {
    flexDirection: 'row',
    margin: 8,
    paddingVertical: 16,
    borderRadius: 12,
    backgroundColor: Theme.color_background,
  },
  // Screen readers read the title first, then the count.
  cell: {
    flex: 1,
    flexDirection: 'column-reverse',
    justifyContent: 'flex-end',
    alignItems: 'center',
    paddingVertical: 4,
  },
  icon: { width: 28, height: 28 },
  badge: { position: 'absolute', top: -5, left: 19, borderWidth: 1, borderColor: Theme.color_background, height: 16 },
  title: {
    marginTop: 6,
    fontSize: Theme.smallerIfEnlarged(12),
    lineHeight: Theme.smallerIfEnlarged(18),
    textAlign: 'center',
    color: Theme.color_base_,
  },
});
