import { useState } from 'react';
import { Text, View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { NewGoods } from '@/parts/goods/list/NewGoods';
import { PagedGoods } from '@/parts/goods/list/PagedGoods';

const Hint = () => (
  <View style={styles.hint}>
    <ZIcon type={GLYPHS.address} size={18} color={Theme.color_theme} />
    <Text style={styles.text}>暂无收货地址，您可以新增地址方便收货。</Text>
  </View>
);

/** An empty address book, with new goods of the site below the hint. */
export const NoAddresses = ({ zdid }: { zdid: number }) => {
  const [goods] = useState(() => new NewGoods(zdid, undefined));
  return <PagedGoods pages={goods} header={<Hint />} whenEmpty={{ type: 'item', title: '暂无新品' }} />;
};

const styles = Theme.createStyle({
  hint: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: Theme.color_background,
  },
  text: { ...Theme.commonStyles.info_text, flex: 1, marginLeft: 8 },
});
