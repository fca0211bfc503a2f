import { View } from 'react-native';
import { ShopFlagStatus } from '../shop/ShopFlagStatus';
import type { ShopCaption } from '../shop/stallBadges';
import * as Theme from '../theme/Theme';
import type { Story } from './Story';

const created = '2018-05-20 10:00:00';

const stalls: ShopCaption[] = [
  { vip_level: 3, is_flagship: 1, is_gold: 1, renqi: 10, created, zdid: 42 },
  { vip_level: 2, service_num: '8,12', is_cross_site: true, renqi: 1, created, zdid: 42 },
  { vip_level: 1 },
  { is_flagship: 1, is_cross_site: true, is_gold: 1, zdid: 52, service_num: '12' },
];

export const stories: Story[] = [
  {
    title: '档口标识',
    render: () => (
      <View style={styles.list}>
        {stalls.map((shopCaption, index) => (
          <ShopFlagStatus key={index} shopCaption={shopCaption} showIconShopYears showIconInvoice />
        ))}
      </View>
    ),
  },
];

const styles = Theme.createStyle({ list: { gap: 12, padding: 12, backgroundColor: Theme.color_background } });
