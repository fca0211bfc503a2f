import { Image, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import icon_live_play from '@/components/vosk-img/icon_live_play.png';
import live_mask_2 from '@/components/vosk-img/live_mask_2.png';
import type { LiveRoom } from '@/framework/api/records/live';
import { LiveBubble } from '../badges/LiveBubble';
import { OnliveIcon } from '../badges/OnliveIcon';
import { crowdText } from '../crowdText';
import { enterLiveRoom } from '../openRoom';
import { liveItemWidth, roomCard } from './listSizes';

/** A room that is on air. */
export const LiveNowCard = ({ room }: { room: LiveRoom }) => (
  <PressArea pressedOpacity={Theme.press.card} onPress={() => enterLiveRoom(room)} style={styles.card}>
    <ImageExtra source={room.img} resizeMode="cover" style={styles.cover} />
    <Image source={live_mask_2} resizeMode="stretch" style={styles.cover} />
    <Image source={icon_live_play} style={styles.play} />
    <View style={styles.foot}>
      <Text numberOfLines={1} style={styles.title}>
        {room.title}
      </Text>
      <View style={styles.line}>
        <OnliveIcon />
        <Text style={styles.crowd}>{crowdText(room.online_num)}人气</Text>
      </View>
    </View>
    {!Theme.isEnlarged && <LiveBubble style={styles.bubble} />}
  </PressArea>
);

const PLAY = Theme.smallerIfEnlarged(60);

const styles = Theme.createStyle({
  card: roomCard,
  cover: { position: 'absolute', width: liveItemWidth, height: roomCard.height },
  play: {
    position: 'absolute',
    // Above the words.
    top: Theme.isEnlarged ? 16 : (liveItemWidth - PLAY) / 2,
    left: (liveItemWidth - PLAY) / 2,
    width: PLAY,
    height: PLAY,
  },
  foot: { position: 'absolute', left: 16, bottom: 16 },
  title: {
    maxWidth: 0.8 * liveItemWidth,
    fontSize: 18,
    lineHeight: 26,
    fontWeight: '600',
    color: Theme.color_background,
  },
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 8, marginTop: 6 },
  crowd: { fontSize: 12, lineHeight: 18, color: Theme.color_background },
  bubble: { position: 'absolute', right: 4, bottom: 6 },
});
