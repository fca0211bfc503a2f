import { Animated, Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { filterHtmlText } from '@/utils/common/filterHtmlText';
import { HeaderButtons } from './HeaderButtons';
import { HEADER_HEIGHT } from './headerHeight';

interface Props {
  name: string;
  scrollY: Animated.Value;
  onPress: () => void;
}

/** Replaces the header once it has been scrolled away. */
export const CompactHeader = ({ name, scrollY, onPress }: Props) => {
  const interpolate = (end: number, outputRange: [number, number]) =>
    scrollY.interpolate({ inputRange: [HEADER_HEIGHT, HEADER_HEIGHT + end], outputRange, extrapolate: 'clamp' });
  const animatedStyle = {
    opacity: interpolate(10, [0, 1]),
    transform: [{ translateY: interpolate(1, [-HEADER_HEIGHT, 0]) }],
  };
  return (
    <Animated.View style={[styles.bar, animatedStyle]}>
      <PressArea aria-label="回到顶部" onPress={onPress} style={styles.title}>
        <Text numberOfLines={1} style={styles.name}>
          {filterHtmlText(name)}
        </Text>
        <ZIcon type={GLYPHS.down} size={14} color={Theme.color_theme_darker} marginLeft={6} />
      </PressArea>
      <HeaderButtons />
    </Animated.View>
  );
};

const styles = Theme.createStyle({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 44 + Theme.TOP_OFFSET,
    paddingTop: Theme.TOP_OFFSET,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Theme.color_background,
  },
  title: { flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center', paddingLeft: 16 },
  name: { ...Theme.commonStyles.font_title_lg, flexShrink: 1 },
});
