import { View } from 'react-native';
import * as Theme from '../../../components/theme/Theme';
import { BackButton, HeaderRight, type ShareProps } from './HeaderButtons';
import { ShopBaseInfoData } from './ShopBaseInfoData';
import type { Stall } from './stallKind';

/** Above the page of an ordinary stall, and of one that isn't known yet. */
export const ShopNormalHeader = ({ stall, ...share }: ShareProps & { stall?: Stall }) => (
  <View style={styles.header}>
    <BackButton />
    {stall?.shop_name ? <ShopBaseInfoData data={stall} /> : <View style={styles.space} />}
    <HeaderRight {...share} />
  </View>
);

const styles = Theme.createStyle({
  header: {
    ...Theme.borderStyle.border_bottom_shallow,
    height: 64 + Theme.TOP_OFFSET,
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: Theme.TOP_OFFSET,
    backgroundColor: Theme.color_background,
  },
  space: { flex: 1 },
});
