import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { answerOnce } from '@/components/overlay/answerOnce';
import { modalShow } from '@/components/overlay/modalShow';
import * as Theme from '@/components/theme/Theme';
import { measureOnScreen, type Target } from '@/components/base/measureOnScreen';

interface MenuItem {
  name: string;
  onPress: () => unknown;
}

const KEY = 'SHOP_GOODS_MENU';
const WIDTH = 88;
const ROW = 44;
const ARROW = 12;
/** How far its right edge lies beyond the middle of the button. */
const RIGHT_OVERHANG = 16;

/** Opens a menu below a row's button, or above it where there is no room. */
export const showRowMenu = (button: Target, entries: readonly MenuItem[]): void =>
  measureOnScreen(button, ({ left, top, width, height }) => {
    const answer = answerOnce(KEY);
    const menuHeight = entries.length * ROW;
    const isBelow = top + height + 8 + menuHeight < Theme.SCREEN_HEIGHT - Theme.BOTTOM_OFFSET;
    const middle = left + width / 2;
    const position = {
      left: Math.max(8, middle + RIGHT_OVERHANG - WIDTH),
      top: isBelow ? top + height + 8 : top - 8 - menuHeight,
    };
    modalShow(
      {
        modalKey: KEY,
        animationType: 'fade',
        backgroundColor: 'transparent',
        maskClosable: true,
        useRNModal: false,
        label: '更多',
        contentWrapperStyle: { paddingBottom: 0 },
      },
      <View style={[styles.menu, position]}>
        <View style={[styles.arrow, { left: middle - position.left - ARROW / 2 }, isBelow ? styles.up : styles.down]} />
        <View style={styles.entries}>
          {entries.map(({ name, onPress }, index) => (
            <PressArea key={name} onPress={() => answer(onPress)} style={[styles.entry, index > 0 && styles.line]}>
              <Text style={styles.name}>{name}</Text>
            </PressArea>
          ))}
        </View>
      </View>,
    );
  });

const styles = Theme.createStyle({
  menu: {
    ...Theme.depth.overlay,
    position: 'absolute',
    width: WIDTH,
    borderRadius: 8,
    backgroundColor: Theme.color_background,
  },
  arrow: {
    position: 'absolute',
    width: ARROW,
    height: ARROW,
    borderRadius: 2,
    backgroundColor: Theme.color_background,
    transform: [{ rotate: '45deg' }],
  },
  up: { top: -ARROW / 3 },
  down: { bottom: -ARROW / 3 },
  entries: { borderRadius: 8, overflow: 'hidden', backgroundColor: Theme.color_background },
  entry: { height: ROW, alignItems: 'center', justifyContent: 'center' },
  line: Theme.borderStyle.border_shallow_top,
  name: { fontSize: 14, lineHeight: 20, color: Theme.color_base_ },
});
