import { memo } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { ServiceItem } from '../GoodsPage';
import { showServices } from './showServices';

/** What the stall promises; a press explains it. */
export const ItemServiceBar = memo(function ItemServiceBar({
  serviceItems,
}: {
  serviceItems?: readonly ServiceItem[];
}) {
  if (!serviceItems?.length) return null;
  const titles = serviceItems.map(({ title }) => title);
  return (
    <PressArea aria-label={`服务：${titles.join('，')}`} onPress={() => showServices(serviceItems)} style={styles.bar}>
      <Text style={styles.label}>服务</Text>
      <View style={styles.titles}>
        {titles.map((title, index) => (
          <View key={`${index}${title}`} style={styles.title}>
            <Text style={styles.text}>{title}</Text>
            {index < titles.length - 1 && <View style={styles.dot} />}
          </View>
        ))}
      </View>
      <ZIcon type={GLYPHS.right} size={12} color={Theme.color_secondary} />
    </PressArea>
  );
});

const styles = Theme.createStyle({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    marginTop: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: Theme.color_background,
  },
  label: { ...Theme.commonStyles.info_text, color: Theme.color_secondary },
  titles: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: 14 },
  title: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: 3, height: 3, marginHorizontal: 5, borderRadius: 1.5, backgroundColor: Theme.color_secondary },
  text: { ...Theme.commonStyles.info_text, color: Theme.color_base_ },
});
