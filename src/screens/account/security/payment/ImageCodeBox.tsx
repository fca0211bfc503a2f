import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import type { ImageCode } from './imageCode';

interface Props extends ImageCode {
  onPress: () => void;
}

/** The image code. A press replaces it. */
export const ImageCodeBox = ({ displayImageCode, displayImageCodeStyles, onPress }: Props) => (
  <PressArea aria-label={`图像验证码 ${displayImageCode.join('')}，点击换一个`} onPress={onPress} style={styles.box}>
    {displayImageCode.map((character, index) => (
      <Text key={index} style={[styles.character, displayImageCodeStyles[index]]}>
        {character}
      </Text>
    ))}
    <View style={[styles.line, displayImageCodeStyles[4]]} />
  </PressArea>
);

const styles = Theme.createStyle({
  box: {
    width: 86,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    borderWidth: 1,
    borderColor: Theme.color_line,
    borderRadius: 2,
    overflow: 'hidden',
  },
  character: { color: Theme.color_base },
  line: { position: 'absolute', width: 80, height: 1, backgroundColor: Theme.color_base },
});
