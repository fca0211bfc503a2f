import type { ComponentProps } from 'react';
import { Animated, View } from 'react-native';
import { SafeStateComp } from '../../../components/base/SafeStateComp';
import { PressArea } from '../../../components/form/PressArea';
import { GLYPHS } from '../../../components/icon/GLYPHS';
import { ZIcon } from '../../../components/icon/ZIcon';
import { hasNativeDriver } from '../../../components/overlay/motion';
import * as Theme from '../../../components/theme/Theme';
import { HeadFold, type ListPlace } from '../../../parts/list/ListPlace';
import { BackButton, HeaderRight, type ShareProps } from './HeaderButtons';
import { ShopBaseInfoData } from './ShopBaseInfoData';
import { ShopContentTabNav } from './ShopContentTabNav';
import { BLOCK, TOP_ROW } from './sizes';
import { grounds, type Stall, type StallKind } from './stallKind';

interface Props extends ShareProps {
  stall: Stall;
  kind: StallKind;
  /** The page in sight. */
  place: ListPlace;
  nav: ComponentProps<typeof ShopContentTabNav>;
  onContact: () => unknown;
}

const FADE = 300;

/** Floats over the page of a special stall. Its block folds away with the first rows, and its ground fades then. */
export class SpecialStallHeader extends SafeStateComp<Props, { isFolded: boolean }> {
  private fold = new HeadFold(BLOCK);

  override state = { isFolded: this.fold.isFolded(this.props.place) };

  private ground = new Animated.Value(this.state.isFolded ? 0 : 1);

  override componentDidUpdate({ place }: Props): void {
    if (this.props.place === place) return;
    this.fold.glide(place, this.props.place);
    this.follow();
  }

  /** The page in sight has been scrolled. */
  follow = (): void => {
    const isFolded = this.fold.isFolded(this.props.place);
    if (isFolded === this.state.isFolded) return;
    this.setStateSafely({ isFolded });
    Animated.timing(this.ground, {
      toValue: isFolded ? 0 : 1,
      duration: FADE,
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    }).start();
  };

  private renderBlock() {
    const { stall, kind, place, onContact } = this.props;
    const folded = this.fold.follow(place);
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
