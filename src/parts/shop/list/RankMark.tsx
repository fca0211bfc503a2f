import { Image, Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import IconNo1 from '@/components/vosk-img/IconNo1.png';
import IconNo2 from '@/components/vosk-img/IconNo2.png';
import IconNo3 from '@/components/vosk-img/IconNo3.png';

const medals = [IconNo1, IconNo2, IconNo3];

/** A stall's rank, on its picture. */
export const RankMark = ({ rank }: { rank: number }) => {
  const medal = medals[rank - 1];
  if (medal) return <Image source={medal} aria-label={`第${rank}名`} style={styles.medal} />;
  return (
    <View style={styles.label}>
      <Text numberOfLines={1} style={styles.number}>
        {rank}
      </Text>
    </View>
  );
};

const styles = Theme.createStyle({
  medal: { position: 'absolute', top: 0, left: 4, width: 22, height: 26 },
  label: {
    position: 'absolute',
    top: 0,
    left: 0,
    height: 16,
    minWidth: 18,
    alignItems: 'center',
    paddingHorizontal: 5,
    borderTopLeftRadius: 4,
    borderBottomRightRadius: 8,
    backgroundColor: '#E9E9E9',
  },
  number: { fontSize: 11, lineHeight: 16, fontWeight: '700', color: Theme.color_base_ },
});
