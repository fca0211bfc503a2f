import { Animated, Image, Text, View } from 'react-native';
import { SafeStateComp } from '../../../components/base/SafeStateComp';
import { ExtraButton } from '../../../components/header/ExtraButton';
import * as Theme from '../../../components/theme/Theme';
import rank_banner from '../../../components/vosk-img/rank_banner.png';
import { HeadFold, type ListPlace } from '../../../parts/list/ListPlace';
import { BackButton } from '../home/HeaderButtons';
import type { Board } from './fetchBoards';
import { introOf } from './rankRows';
import { BannerTabs, HeaderTabs } from './RankTabs';
import { BarSpace, BgHeight, MoveY } from './sizes';

interface Props {
  boards: readonly Board[];
  tabIndex: number;
  /** The board in sight. */
  place: ListPlace;
  onChange: (index: number) => void;
}

/** The banner, which goes away with the first rows and leaves a red header with the boards. */
export class RankHeader extends SafeStateComp<Props, { isFolded: boolean }> {
  private fold = new HeadFold(MoveY);

  override state = { isFolded: false };

  override componentDidUpdate({ place }: Props): void {
    if (this.props.place === place) return;
    this.fold.glide(place, this.props.place);
    this.follow();
  }

  /** The board in sight has been scrolled. */
  follow = (): void => {
    const isFolded = this.fold.isFolded(this.props.place);
    if (isFolded !== this.state.isFolded) this.setStateSafely({ isFolded });
  };

  override render() {
    const { place, ...tabs } = this.props;
    const { boards, tabIndex } = tabs;
    const { isFolded } = this.state;
    const folded = this.fold.follow(place);
    const opacity = folded.interpolate({ inputRange: [0, MoveY], outputRange: [0, 1], extrapolate: 'clamp' });
    return (
      <View pointerEvents="box-none" style={styles.header}>
        <Animated.View style={[styles.banner, { transform: [{ translateY: Animated.multiply(folded, -1) }] }]}>
          <Image source={rank_banner} resizeMode="cover" aria-label="档口排行榜" style={styles.picture} />
          <Text style={styles.intro}>{introOf(boards[tabIndex]?.task)}</Text>
          {boards.length > 1 && <BannerTabs {...tabs} />}
        </Animated.View>
        <Animated.View pointerEvents="none" style={[styles.red, { opacity }]} />
        <View style={styles.row}>
          <BackButton color={Theme.color_background} />
          <View style={styles.middle}>{isFolded && boards.length > 1 && <HeaderTabs {...tabs} />}</View>
          <ExtraButton type="more" iconColor={Theme.color_background} />
        </View>
      </View>
    );
  }
}

const styles = Theme.createStyle({
  header: { position: 'absolute', top: 0, left: 0, right: 0, height: BgHeight },
  banner: { height: BgHeight, justifyContent: 'flex-end', paddingBottom: 8 },
  picture: { position: 'absolute', top: 0, left: 0, width: '100%', height: BgHeight },
  intro: {
    position: 'absolute',
    left: 24,
    bottom: 52,
    width: 164,
    fontSize: 9,
    lineHeight: 12,
    color: Theme.color_background,
    opacity: 0.9,
  },
  red: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: BarSpace,
    backgroundColor: Theme.color_theme,
  },
  row: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: BarSpace,
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: Theme.TOP_OFFSET,
    pointerEvents: 'box-none',
  },
  middle: { flex: 1 },
});
