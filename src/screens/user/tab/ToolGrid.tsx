import { memo } from 'react';
import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { NumberBubble } from '@/components/badge/NumberBubble';
import { PressArea } from '@/components/form/PressArea';
import { useMeasures } from '@/components/theme/Measures';
import * as Theme from '@/components/theme/Theme';

export interface Tool {
  title: string;
  icon: ImageSourcePropType;
  /** The number of open tasks. */
  count?: number;
  onPress: () => unknown;
}

/** Only the tools whose count has changed render again. */
const ToolButton = memo(function ToolButton({ title, icon, count, onPress }: Tool) {
  useMeasures();
  return (
    <PressArea onPress={onPress} style={styles.cell}>
      <View>
        <Image source={icon} style={styles.icon} />
        {Boolean(count) && <NumberBubble count={count} style={styles.badge} />}
      </View>
      <Text numberOfLines={Theme.nameLines} style={styles.title}>
        {title}
      </Text>
    </PressArea>
  );
});

/** The card of tools, four in a row. */
export const ToolGrid = ({ tools }: { tools: readonly Tool[] }) => (
  <View style={styles.card}>
    {tools.map((tool) => (
      <ToolButton key={tool.title} {...tool} />
    ))}
  </View>
);

const styles = Theme.createStyle({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginHorizontal: 8,
    paddingTop: 16,
    borderRadius: 12,
    backgroundColor: Theme.color_background,
  },
  cell: { width: '25%', minWidth: 56, alignItems: 'center', paddingBottom: 16 },
  icon: { width: 40, height: 40 },
  badge: { position: 'absolute', top: -6, left: 28 },
  title: { marginTop: 6, fontSize: 12, lineHeight: 18, textAlign: 'center', color: Theme.color_base_ },
});
