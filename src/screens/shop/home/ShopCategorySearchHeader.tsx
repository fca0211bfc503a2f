import { View } from 'react-native';
import { PageName } from '@/components/page/PageName';
import * as Theme from '@/components/theme/Theme';
import { BackButton, HeaderRight, type ShareProps } from './HeaderButtons';
import { InStallSearchEntry } from './InStallSearchEntry';
import { TOP_ROW } from './sizes';

/** Above the categories of a special stall. */
export const ShopCategorySearchHeader = ({ onSearch, ...share }: ShareProps & { onSearch: () => void }) => (
  <View style={styles.header}>
    <PageName>档口分类</PageName>
    <BackButton />
    <InStallSearchEntry hint="输入关键词搜索" onPress={onSearch} style={styles.field} />
    <HeaderRight {...share} />
  </View>
);

const styles = Theme.createStyle({
  header: {
    height: TOP_ROW,
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: Theme.TOP_OFFSET,
    backgroundColor: Theme.color_background,
  },
  field: { flex: 1 },
});
