import { View, type GestureResponderEvent } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import { AnimatedHeart } from '@/components/heart/AnimatedHeart';
import * as Theme from '@/components/theme/Theme';
import { getUUID } from '@/utils/common/getUUID';

interface State {
  hearts: readonly { x: number; y: number; key: string }[];
}

const SIZE = 100;
/** The heart appears up and to the left of the finger, which would cover it. */
const OFFSET = 60;

/** The hearts of double taps. Further taps go through them. */
export class Hearts extends SafeStateComp<object, State> {
  override state: State = { hearts: [] };

  /** A press by keyboard has no coordinates. */
  add({
    pageX = Theme.SCREEN_WIDTH / 2,
    pageY = Theme.SCREEN_HEIGHT / 2,
  }: Partial<GestureResponderEvent['nativeEvent']>): void {
    const heart = { x: pageX - OFFSET, y: pageY - OFFSET, key: getUUID() };
    this.setStateSafely({ hearts: [...this.state.hearts, heart] });
  }

  private remove = (gone: string): void =>
    this.setStateSafely({ hearts: this.state.hearts.filter(({ key }) => key !== gone) });

  override render() {
    return (
      <View pointerEvents="none" style={Theme.absoluteFillObject}>
        {this.state.hearts.map(({ key, x, y }) => (
          <AnimatedHeart key={key} {...{ x, y }} style={styles.heart} onEnd={() => this.remove(key)} />
        ))}
      </View>
    );
  }
}

const styles = Theme.createStyle({ heart: { width: SIZE, height: SIZE } });
