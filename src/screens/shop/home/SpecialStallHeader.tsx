import type { ComponentProps } from 'react';
import { Animated, View } from 'react-native';
import { SafeStateComp } from '../../../components/base/SafeStateComp';
import { PressArea } from '../../../components/form/PressArea';
import { GLYPHS } from '../../../components/icon/GLYPHS';
import { ZIcon } from '../../../components/icon/ZIcon';
import { hasNativeDriver } from '../../../components/overlay/motion';
import * as Theme from '../../../components/theme/Theme';
import { BackButton, HeaderRight, type ShareProps } from './HeaderButtons';
import { ShopBaseInfoData } from './ShopBaseInfoData';
import { ShopContentTabNav } from './ShopContentTabNav';
import { BLOCK, TOP_ROW } from './sizes';
import { grounds, type Stall, type StallKind } from './stallKind';
import type { StallPlace } from './StallPlace';

interface Props extends ShareProps {
  stall: Stall;
  kind: StallKind;
  /** The page in sight. */
  place: StallPlace;
  nav: ComponentProps<typeof ShopContentTabNav>;
  onContact: () => unknown;
}

const FADE = 300;
const GLIDE = 200;

const foldedBy = (offset: number): number => Math.min(offset, BLOCK);

/** Floats over the page of a special stall. Its block folds away with the first rows, and its ground fades then. */
export class SpecialStallHeader extends SafeStateComp<Props, { isFolded: boolean }> {
  override state = { isFolded: foldedBy(this.props.place.offset) === BLOCK };

  private ground = new Animated.Value(this.state.isFolded ? 0 : 1);
  /** Lets the block move gently where the next page is scrolled another way. */
  private lag = new Animated.Value(0);

  override componentDidUpdate({ place }: Props): void {
    const next = this.props.place;
    if (next === place) return;
    this.lag.setValue(foldedBy(place.offset) - foldedBy(next.offset));
    this.run(this.lag, 0, GLIDE);
    this.follow();
  }

  /** The page in sight has been scrolled. */
  follow = (): void => {
    const isFolded = foldedBy(this.props.place.offset) === BLOCK;
    if (isFolded === this.state.isFolded) return;
    this.setStateSafely({ isFolded });
    this.run(this.ground, isFolded ? 0 : 1, FADE);
  };

  private run(value: Animated.Value, toValue: number, duration: number): void {
    Animated.timing(value, { toValue, duration, useNativeDriver: hasNativeDriver, isInteraction: false }).start();
  }

  private renderBlock() {
    const { stall, kind, place, onContact } = this.props;
    const scrolled = place.scrollY.interpolate({
      inputRange: [0, BLOCK],
      outputRange: [0, BLOCK],
      extrapolate: 'clamp',
    });
    const folded = Animated.add(scrolled, this.lag);
    const opacity = folded.interpolate({ inputRange: [0, BLOCK * 0.7], outputRange: [1, 0], extrapolate: 'clamp' });
    return (
      <Animated.View
        pointerEvents="box-none"
        style={[styles.sheet, { transform: [{ translateY: Animated.multiply(folded, -1) }] }]}
      >
        <Animated.Image
          source={grounds[kind]}
          resizeMode="cover"
          style={[styles.ground, { opacity: this.ground, transform: [{ translateY: folded }] }]}
        />
        <Animated.View pointerEvents={this.state.isFolded ? 'none' : 'auto'} style={[styles.block, { opacity }]}>
          <ShopBaseInfoData data={stall} isOnDark />
          <PressArea aria-label="联系档口" onPress={onContact} style={styles.contact}>
            <ZIcon type={GLYPHS.customerService} size={22} color={Theme.color_background} />
          </PressArea>
        </Animated.View>
      </Animated.View>
    );
  }

  override render() {
    const { nav, onShare, shareButton, onShareLayout } = this.props;
    const color = this.state.isFolded ? Theme.color_base_ : Theme.color_background;
    return (
      <View pointerEvents="box-none" style={styles.header}>
        {this.renderBlock()}
        <View style={styles.row}>
          <BackButton color={color} />
          <View style={styles.nav}>
            <ShopContentTabNav {...nav} color={color} />
          </View>
          <HeaderRight {...{ onShare, shareButton, onShareLayout, color }} />
        </View>
      </View>
    );
  }
}

const styles = Theme.createStyle({
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  sheet: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: TOP_ROW + BLOCK,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    backgroundColor: Theme.color_background,
  },
  ground: { position: 'absolute', top: 0, left: 0, width: '100%', height: TOP_ROW + BLOCK },
  block: { height: BLOCK, flexDirection: 'row', alignItems: 'center', paddingLeft: 16 },
  contact: { width: 54, height: BLOCK, alignItems: 'center', justifyContent: 'center' },
  row: { height: TOP_ROW, flexDirection: 'row', paddingTop: Theme.TOP_OFFSET },
  nav: { flex: 1 },
});
