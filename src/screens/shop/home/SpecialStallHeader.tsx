import type { ComponentProps } from 'react';
import { Animated, View } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { hasNativeDriver } from '@/components/overlay/motion';
import * as Theme from '@/components/theme/Theme';
import { BackButton, HeaderRight, type ShareProps } from './HeaderButtons';
import { ShopBaseInfoData } from './ShopBaseInfoData';
import { ShopContentTabNav } from './ShopContentTabNav';
import { STALL_BLOCK_HEIGHT, TOP_ROW } from './sizes';
import { backgrounds, type Stall, type StallKind } from './stallKind';
import type { TabScroll } from './TabScroll';

interface Props extends ShareProps {
  stall: Stall;
  kind: StallKind;
  /** The scroll position of the visible page. */
  tabScroll: TabScroll;
  nav: ComponentProps<typeof ShopContentTabNav>;
  onContact: () => unknown;
}

const FADE_TIME = 300;
const FOLD_TIME = 200;

const foldedBy = (offset: number): number => Math.min(offset, STALL_BLOCK_HEIGHT);

/**
 * Floats over the page of a special stall. Its stall block collapses and its background fades as the page is scrolled.
 */
export class SpecialStallHeader extends SafeStateComp<Props, { isFolded: boolean }> {
  override state = { isFolded: foldedBy(this.props.tabScroll.offset) === STALL_BLOCK_HEIGHT };

  private backgroundOpacity = new Animated.Value(this.state.isFolded ? 0 : 1);
  /** Animates the block when the next page has another scroll offset. */
  private foldOffset = new Animated.Value(0);

  override componentDidUpdate({ tabScroll }: Props): void {
    const next = this.props.tabScroll;
    if (next === tabScroll) return;
    this.foldOffset.setValue(foldedBy(tabScroll.offset) - foldedBy(next.offset));
    this.animate(this.foldOffset, 0, FOLD_TIME);
    this.updateFold();
  }

  /** The page in sight has been scrolled. */
  updateFold = (): void => {
    const isFolded = foldedBy(this.props.tabScroll.offset) === STALL_BLOCK_HEIGHT;
    if (isFolded === this.state.isFolded) return;
    this.setStateSafely({ isFolded });
    this.animate(this.backgroundOpacity, isFolded ? 0 : 1, FADE_TIME);
  };

  private animate(value: Animated.Value, toValue: number, duration: number): void {
    Animated.timing(value, { toValue, duration, useNativeDriver: hasNativeDriver, isInteraction: false }).start();
  }

  private renderBlock() {
    const { stall, kind, tabScroll, onContact } = this.props;
    const scrolled = tabScroll.scrollY.interpolate({
      inputRange: [0, STALL_BLOCK_HEIGHT],
      outputRange: [0, STALL_BLOCK_HEIGHT],
      extrapolate: 'clamp',
    });
    const folded = Animated.add(scrolled, this.foldOffset);
    const opacity = folded.interpolate({
      inputRange: [0, STALL_BLOCK_HEIGHT * 0.7],
      outputRange: [1, 0],
      extrapolate: 'clamp',
    });
    return (
      <Animated.View
        pointerEvents="box-none"
        style={[styles.sheet, { transform: [{ translateY: Animated.multiply(folded, -1) }] }]}
      >
        <Animated.Image
          source={backgrounds[kind]}
          resizeMode="cover"
          style={[styles.ground, { opacity: this.backgroundOpacity, transform: [{ translateY: folded }] }]}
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
    height: TOP_ROW + STALL_BLOCK_HEIGHT,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    backgroundColor: Theme.color_background,
  },
  ground: { position: 'absolute', top: 0, left: 0, width: '100%', height: TOP_ROW + STALL_BLOCK_HEIGHT },
  block: { height: STALL_BLOCK_HEIGHT, flexDirection: 'row', alignItems: 'center', paddingLeft: 16 },
  contact: { width: 54, height: STALL_BLOCK_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  row: { height: TOP_ROW, flexDirection: 'row', paddingTop: Theme.TOP_OFFSET },
  nav: { flex: 1 },
});
