import { ScrollView, Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { LiveModel } from '@/framework/api/records/live';

/** Who wears the clothes, so that buyers can judge the sizes. */
export const LiveModelInfo = ({ models }: { models: readonly LiveModel[] }) => {
  if (models.length === 0) return null;
  return (
    <View style={styles.box}>
      <Text style={styles.title}>模特信息</Text>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} tabIndex={models.length > 2 ? 0 : undefined}>
        {models.map(({ name, height, weight }, index) => (
          <View key={`${index} ${name}`} style={[styles.model, index > 0 && styles.next]}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            <Text style={styles.size}>{height}cm</Text>
            <Text style={styles.size}>{weight}kg</Text>
          </View>
        ))}
      </ScrollView>
    </View>
  );
};

const styles = Theme.createStyle({
  box: {
    position: 'absolute',
    top: Theme.TOP_OFFSET + 45,
    left: 16,
    width: 68,
    maxHeight: 125,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: Theme.mask_color,
  },
  title: {
    height: 24,
    fontSize: 11,
    lineHeight: 24,
    fontWeight: '600',
    textAlign: 'center',
    color: Theme.color_background,
    backgroundColor: Theme.alpha(Theme.color_theme_darker, 0.4),
  },
  model: { height: 50, paddingHorizontal: 2, alignItems: 'center', justifyContent: 'center' },
  next: { borderTopWidth: 0.5, borderTopColor: Theme.alpha(Theme.color_background, 0.5) },
  name: { fontSize: 11, lineHeight: 15, fontWeight: '600', color: Theme.color_background },
  size: { fontSize: 11, lineHeight: 14, color: Theme.color_background },
});
