import { Text, View } from 'react-native';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { ParamsOf } from '@/framework/navigation/ScreenParams';
import { LoginForPrice } from '@/parts/goods/card/CardPrice';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { usePriceHidden } from '@/parts/goods/usePriceHidden';

type Props = Partial<ParamsOf<'ROUTES_ITEM_SEARCH_TITLE'>['item']>;

export const COMPARED_GOODS_HEIGHT = 88;

/** The goods that the others are compared with. */
export const ComparedGoods = ({ zdid, item_pic_url = '', item_title, item_price_pifa }: Props) => (
  <View style={styles.block}>
    <ImageExtra source={item_pic_url} style={styles.picture} />
    <View style={styles.words}>
      <Text numberOfLines={2} style={Theme.commonStyles.info_text}>
        {item_title}
      </Text>
      {usePriceHidden({ zdid }) ? <LoginForPrice theme="default" /> : <PriceFigure price={item_price_pifa} size={16} />}
    </View>
  </View>
);

const styles = Theme.createStyle({
  block: {
    ...Theme.borderStyle.border_bottom_shallow,
    height: COMPARED_GOODS_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    backgroundColor: Theme.color_background,
  },
  picture: { width: 64, height: 64, borderRadius: 6 },
  words: { flex: 1, height: 64, justifyContent: 'space-between', marginLeft: 10 },
});
