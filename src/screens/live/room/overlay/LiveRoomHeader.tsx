import { Image, Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import bottom_vignette from '@/components/vosk-img/bottom_vignette.png';
import live_logo from '@/components/vosk-img/live_logo.png';
import { OnliveIcon } from '@/screens/live/badges/OnliveIcon';
import { crowdText } from '@/screens/live/crowdText';

interface Props {
  /** How many watch, of a room on air. */
  crowd?: number;
}

/** The top of a room. The close button goes at its right end. */
export const LiveRoomHeader = ({ crowd }: Props) => (
  <View pointerEvents="none" style={styles.top}>
    <Image source={bottom_vignette} resizeMode="stretch" style={styles.shade} />
    {crowd !== undefined && (
      <>
        <OnliveIcon />
        <Text numberOfLines={1} style={styles.crowd}>
          {crowdText(crowd)}人气
        </Text>
      </>
    )}
    {!Theme.isEnlarged && <Image source={live_logo} resizeMode="contain" style={styles.logo} />}
  </View>
);

const styles = Theme.createStyle({
  top: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 36 + Theme.TOP_OFFSET,
    paddingTop: Theme.TOP_OFFSET,
    paddingLeft: 16,
    paddingRight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
  },
  /** White words are read over any picture. */
  shade: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: Theme.SCREEN_WIDTH,
    height: 64 + Theme.TOP_OFFSET,
    transform: [{ scaleY: -1 }],
  },
  crowd: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: Theme.color_background },
  logo: { width: 80, height: 14, marginLeft: 'auto' },
});
