import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';

interface Props {
  picture: string;
  text: string;
  onPress: () => void;
  /** Under the text. */
  children?: ReactNode;
}

/** Something that a factory has made. */
export const CaseTile = ({ picture, text, onPress, children }: Props) => (
  <View style={tileStyles.tile}>
    <PressArea aria-label={text || '产品案例'} onPress={onPress} pressedOpacity={Theme.press.card}>
      <ImageExtra source={picture} resizeMode="cover" style={tileStyles.picture} />
      {Boolean(text) && <Text style={tileStyles.text}>{text}</Text>}
    </PressArea>
    {children}
  </View>
);

const WIDTH = Theme.SCREEN_WIDTH / 2 - 2;

export const tileStyles = Theme.createStyle({
  tile: { width: WIDTH, flexGrow: 1, marginBottom: 4, backgroundColor: Theme.color_background },
  picture: { width: WIDTH, height: 200 },
  text: { ...Theme.commonStyles.font_base, padding: 8 },
});
