import { Text, View } from 'react-native';
import { AppPicture } from '@/components/image/AppPicture';
import * as Theme from '@/components/theme/Theme';
import layout from '@/utils/item/GoodsCardLayout';
import { machiningSpecialShopItemNo } from '@/utils/item/machiningSpecialShopItemNo';
import type { GoodsItem } from '../GoodsItem';
import { titleIconsOf, type TitleIconChoice } from './cardMarks';
import { DARK_TITLE, type CardTheme } from './cardTheme';

export interface CardTitleOptions extends TitleIconChoice {
  hideMarket?: boolean;
  /** Shows it for goods of temporarily closed stalls. */
  showIconWithInvoice?: boolean;
}

interface Props extends CardTitleOptions {
  data: GoodsItem;
  theme: CardTheme;
}

/** As wide as one icon. Indents the first line of the text behind the icons. */
const ICON_ROOM = '\u2003\u2003\u2003\u2003\u00A0';
const ICON_PITCH = 50;

/** On a narrow phone a long market name would leave no room for the goods' title. */
const MARKET_LENGTH = Theme.SCREEN_WIDTH < 360 ? 4 : Infinity;

const shortMarket = (name: string): string => (name.length > MARKET_LENGTH ? `${name.slice(0, MARKET_LENGTH)}…` : name);

export const CardTitle = ({ data, theme, hideMarket, showIconWithInvoice, ...choice }: Props) => {
  // A second one would leave no room for the title itself.
  const icons = titleIconsOf(data, choice).slice(0, Theme.isEnlarged ? 1 : undefined);
  const itemNo = machiningSpecialShopItemNo(data);
  const isDark = theme === 'dark';
  return (
    <View style={layout.titleBox}>
      <Text numberOfLines={2} style={[layout.title, isDark && styles.darkTitle]}>
        {icons.length > 0 && <Text style={styles.room}>{ICON_ROOM.repeat(icons.length)}</Text>}
        {showIconWithInvoice && data.is_store_stop && <Text style={styles.stopped}>休业中 </Text>}
        {!hideMarket && !Theme.isEnlarged && data.shop_market_name ? (
          <Text style={!isDark && styles.market}>{`[${shortMarket(data.shop_market_name)}] `}</Text>
        ) : null}
        {itemNo && `${itemNo} `}
        {data.item_title}
      </Text>
      {icons.map(({ name, picture, width }, index) => (
        <View key={name} style={[layout.titleIcon, { left: index * ICON_PITCH }]}>
          <AppPicture source={picture} width={width} height={18} label={name} />
        </View>
      ))}
    </View>
  );
};

const styles = Theme.createStyle({
  room: { fontSize: 12 },
  market: { color: Theme.color_secondary },
  stopped: { fontWeight: '600' },
  darkTitle: { color: DARK_TITLE },
});
