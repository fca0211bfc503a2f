import type { ReactElement } from 'react';
import { Text, View } from 'react-native';
import { PlaceholderButton } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';
import { ITEM_CARD_SPACING } from '@/utils/item/GoodsCardLayout';

interface Props {
  /** The category chips, so that another one can be selected. */
  categories?: ReactElement;
  /** Absent where no category is chosen. */
  onShowAll?: () => void;
}

/** The feed has nothing, or nothing of the chosen category. */
export const EmptyFeed = ({ categories, onShowAll }: Props) => (
  <View style={styles.row}>
    {categories}
    <View style={styles.text}>
      <Text style={Theme.commonStyles.desc_title_bold}>暂无相关货源</Text>
      {onShowAll && <PlaceholderButton onPress={onShowAll}>看看全部</PlaceholderButton>}
    </View>
  </View>
);

const styles = Theme.createStyle({
  row: { flexDirection: 'row', paddingTop: ITEM_CARD_SPACING },
  text: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
