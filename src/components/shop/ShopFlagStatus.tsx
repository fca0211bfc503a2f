import { Image, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { EShopService } from '@/framework/config/enums/goods';
import * as Theme from '../theme/Theme';
import { checkShopIsSupportTag } from './checkShopIsSupportTag';
import { getShopsYear } from './getShopsYear';
import { isHideShopYears } from './isHideShopYears';
import { badgesOf, type ShopCaption } from './stallBadges';
import { symbolIconList, vipIconMap } from './stallIcons';

export interface ShopFlagStatusProps {
  shopCaption?: ShopCaption;
  /** Shows a thin line after the level if other badges follow. */
  showVipSperatorLine?: boolean;
  showIconShopYears?: boolean;
  showIconInvoice?: boolean;
  /** The side length of the square badges. */
  size?: number;
  wrapperStyle?: StyleProp<ViewStyle>;
}

const yearsOf = ({ created, zdid }: ShopCaption): number =>
  created && !isHideShopYears({ zdid }) ? getShopsYear(created) : 0;

/** The row of small badges beside a stall's name. */
export const ShopFlagStatus = ({
  shopCaption = {},
  showVipSperatorLine = true,
  showIconShopYears = false,
  showIconInvoice = false,
  size = 16,
  wrapperStyle,
}: ShopFlagStatusProps) => {
  const level = vipIconMap[String(shopCaption.vip_level)];
  const badges = badgesOf(shopCaption);
  const years = showIconShopYears ? yearsOf(shopCaption) : 0;
  const hasInvoice =
    showIconInvoice && checkShopIsSupportTag({ serviceNum: shopCaption.service_num }, EShopService.SUPPORT_INVOICE);
  return (
    <View style={[styles.row, wrapperStyle]}>
      {level && <Image source={level} style={styles.level} />}
      {level && showVipSperatorLine && (badges.length > 0 || years > 0) && <View style={styles.line} />}
      {badges.map((badge) => (
        <Image
          key={badge}
          source={symbolIconList[badge]}
          style={[styles.badge, badge.startsWith('renqi') ? styles.popularity : { width: size, height: size }]}
        />
      ))}
      {years > 0 && (
        <View style={[styles.badge, styles.years]}>
          <Image source={symbolIconList.shopYears} style={styles.years} />
          <Text style={styles.yearsText}>{years}年</Text>
        </View>
      )}
      {hasInvoice && (
        <View style={styles.invoice}>
          <Text style={styles.invoiceText}>可开发票</Text>
        </View>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  row: { flexDirection: 'row', alignItems: 'center' },
  level: { width: 14, height: 14, marginRight: 6 },
  line: { width: 1, height: 12, marginRight: 6, backgroundColor: Theme.color_gray },
  badge: { marginRight: 4 },
  // The badge needs its own background on coloured ones.
  popularity: { width: 32, height: 14, borderRadius: 3, backgroundColor: Theme.color_background },
  years: { width: 38, height: 15 },
  yearsText: {
    position: 'absolute',
    left: 15,
    width: 23,
    textAlign: 'center',
    fontSize: 10,
    lineHeight: 15,
    fontWeight: Theme.text_weight_medium,
    color: Theme.color_hightlight,
  },
  invoice: {
    width: 50,
    height: 16,
    marginRight: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    borderWidth: Theme.border_width_sm,
    borderColor: Theme.color_system_btn,
    backgroundColor: Theme.color_background,
  },
  invoiceText: { fontSize: 10, lineHeight: 15, color: Theme.color_system_btn },
});
