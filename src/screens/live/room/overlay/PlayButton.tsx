import { Image, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import icon_live_play from '@/components/vosk-img/icon_live_play.png';

interface Props {
  /** Absent if a tap anywhere on the picture plays the video. */
  onPress?: () => void;
}

/** The play button over a paused room. */
export const PlayButton = ({ onPress }: Props) => {
  const image = <Image source={icon_live_play} style={styles.image} />;
  return (
    <View pointerEvents={onPress ? 'box-none' : 'none'} style={styles.place}>
      {onPress ? (
        <PressArea aria-label="播放" onPress={onPress}>
          {image}
        </PressArea>
      ) : (
        image
      )}
    </View>
  );
};

const SIZE = 56;

const styles = Theme.createStyle({
  place: { position: 'absolute', top: '40%', left: (Theme.SCREEN_WIDTH - SIZE) / 2 },
  image: { width: SIZE, height: SIZE },
});
