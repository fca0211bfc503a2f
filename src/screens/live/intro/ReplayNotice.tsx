import { useEffect, useState } from 'react';
import { Animated, Image, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { hasNativeDriver } from '@/components/overlay/motion';
import * as Theme from '@/components/theme/Theme';
import live_replay_icon from '@/components/vosk-img/live_replay_icon.png';
import { crowdText } from '../crowdText';

interface Props {
  /** Undefined where they couldn't be loaded. */
  views?: number;
  /** Only its icon shows while people scroll down. */
  isCollapsed: boolean;
  onPress: () => void;
}

const COLLAPSED_OFFSET = 70;

/** Opens a room's recording. */
export const ReplayNotice = ({ views, isCollapsed, onPress }: Props) => {
  const crowd = views === undefined ? '' : `${crowdText(views)}人气`;
  const [offset] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(offset, {
      toValue: isCollapsed ? COLLAPSED_OFFSET : 0,
      duration: 200,
      useNativeDriver: hasNativeDriver,
    }).start();
  }, [isCollapsed, offset]);
  return (
    <Animated.View style={[styles.place, { transform: [{ translateX: offset }] }]}>
      <PressArea aria-label={`看直播回放 ${crowd}`.trim()} onPress={onPress} style={styles.pill}>
        <Image source={live_replay_icon} style={styles.icon} />
        <View>
          <Text style={styles.title}>看直播回放</Text>
          {crowd && <Text style={styles.views}>{crowd}</Text>}
        </View>
      </PressArea>
    </Animated.View>
  );
};

const styles = Theme.createStyle({
  place: { position: 'absolute', right: 0, bottom: 80 + Theme.BOTTOM_OFFSET },
  pill: {
    height: 48,
    paddingLeft: 8,
    paddingRight: 12,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    borderTopLeftRadius: 24,
    borderBottomLeftRadius: 24,
    backgroundColor: Theme.alpha(Theme.color_theme_darker, 0.9),
  },
  icon: { width: 32, height: 32 },
  title: { fontSize: 13, lineHeight: 18, fontWeight: '600', color: Theme.color_background },
  views: { fontSize: 11, lineHeight: 15, color: Theme.color_background },
});
