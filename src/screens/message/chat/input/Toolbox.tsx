import { Image, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import icon_camera from '@/components/vosk-img/icon_camera.png';
import icon_photo_album from '@/components/vosk-img/icon_photo_album.png';
import type { PhotoSource } from '@/utils/image/pickPhoto';

const tools = [
  ['相册', icon_photo_album, 'album'],
  ['拍照', icon_camera, 'camera'],
] as const;

/** Where a picture for the chat comes from. */
export const Toolbox = ({ onChoose }: { onChoose: (source: PhotoSource) => unknown }) => (
  <View style={styles.tools}>
    {tools.map(([name, picture, source]) => (
      <PressArea key={name} onPress={() => onChoose(source)} style={styles.tool}>
        <Image source={picture} style={styles.picture} />
        <Text style={styles.name}>{name}</Text>
      </PressArea>
    ))}
  </View>
);

const styles = Theme.createStyle({
  tools: { flexDirection: 'row', padding: 24, gap: 24 },
  tool: { alignItems: 'center' },
  picture: { width: 56, height: 56 },
  name: { marginTop: 8, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
});
