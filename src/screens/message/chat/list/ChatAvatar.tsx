import { Image, Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import default_avatar from '@/components/vosk-img/default_avatar.png';

/** Shows the first character of a stall's name, or a default picture without a name. */
export const ChatAvatar = ({ name }: { name?: string }) => (
  <View style={styles.circle}>
    {name ? (
      <Text style={styles.letter}>{Array.from(name)[0]}</Text>
    ) : (
      <Image source={default_avatar} style={styles.picture} />
    )}
  </View>
);

const styles = Theme.createStyle({
  circle: {
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: Theme.color_gray,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: Theme.color_background,
  },
  picture: { width: 38, height: 38 },
  letter: { fontSize: 22, lineHeight: 28, color: Theme.color_theme_darker },
});
