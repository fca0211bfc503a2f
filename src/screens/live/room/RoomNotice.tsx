import { Text, View } from 'react-native';
import { PlaceholderButton } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';
import { useAnnouncement } from '@/platform/announce';

interface Props {
  words: string;
  title?: string;
  button: string;
  onPress: () => void;
  /** In the small window there is room for the words alone: a tap leads to the rest. */
  isSmall: boolean;
}

/** Says why nothing plays, with a button to go on. */
export const RoomNotice = ({ words, title, button, onPress, isSmall }: Props) => {
  useAnnouncement(words);
  return (
    <View style={styles.page}>
      <Text role="alert" style={[styles.words, isSmall && styles.smallWords]}>
        {words}
      </Text>
      {!isSmall && (
        <>
          {Boolean(title) && <Text style={styles.title}>{title}</Text>}
          <PlaceholderButton onPress={onPress}>{button}</PlaceholderButton>
        </>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  page: {
    ...Theme.absoluteFillObject,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#000',
  },
  words: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: Theme.color_background },
  smallWords: { fontSize: 12, lineHeight: 18 },
  title: { ...Theme.commonStyles.white_text, marginTop: 4, marginBottom: 12, textAlign: 'center', opacity: 0.7 },
});
