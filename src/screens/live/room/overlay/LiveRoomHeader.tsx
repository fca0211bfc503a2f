import { Image, Text, View } from 'react-native';
import * as Theme from '../../../../components/theme/Theme';
import live_logo from '../../../../components/vosk-img/live_logo.png';
import { OnliveIcon } from '../../badges/OnliveIcon';
import { crowdText } from '../../crowdText';

interface Props {
  /** How many watch, of a room on air. */
  crowd?: number;
}

/** The top of a room. Its right end is free for the way out. */
export const LiveRoomHeader = ({ crowd }: Props) => (
  <View pointerEvents="none" style={styles.row}>
    {crowd !== undefined && (
      <>
        <OnliveIcon />
        <Text style={styles.crowd}>{crowdText(crowd)}人气</Text>
      </>
    )}
    <Image source={live_logo} style={styles.logo} />
  </View>
);

const styles = Theme.createStyle({
  row: {
    position: 'absolute',
    top: Theme.TOP_OFFSET,
    left: 16,
    right: 36,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
  },
  crowd: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: Theme.color_background },
  logo: { width: 80, height: 14, marginLeft: 'auto' },
});
