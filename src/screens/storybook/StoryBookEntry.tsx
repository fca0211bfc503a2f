import { useState } from 'react';
import { Animated, PanResponder, Text } from 'react-native';
import { TopView } from '@/components/overlay/TopView';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';

const NAME = 'storybook';
/** A finger that moves less than this has tapped. */
const MAX_TAP_MOVE = 6;

const open = async (): Promise<void> => {
  Navigator.to('ROUTES_STORYBOOK');
  await Navigator.checkTransition();
  TopView.remove(NAME);
};

/** Opens the component catalogue in development: a button that can be dragged. */
const StoryBookEntry = () => {
  const [position] = useState(() => new Animated.ValueXY());
  const [responder] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderGrant: () => position.extractOffset(),
      onPanResponderMove: (_event, { dx, dy }) => position.setValue({ x: dx, y: dy }),
      onPanResponderRelease: (_event, { dx, dy }) => {
        if (Math.hypot(dx, dy) < MAX_TAP_MOVE) void open();
      },
    }),
  );
  return (
    <Animated.View
      {...responder.panHandlers}
      accessibilityLabel="组件目录"
      style={[styles.button, { transform: position.getTranslateTransform() }]}
    >
      <Text style={styles.text}>组件</Text>
    </Animated.View>
  );
};

export const showStoryBookEntry = (): void => {
  if (__DEVELOPMENT__) TopView.set({ name: NAME, element: <StoryBookEntry key={NAME} /> });
};

const styles = Theme.createStyle({
  button: {
    position: 'absolute',
    right: 12,
    bottom: 120,
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.alpha(Theme.color_theme_darker, 0.6),
  },
  text: Theme.commonStyles.desc_text_white,
});
