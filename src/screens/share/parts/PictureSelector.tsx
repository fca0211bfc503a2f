import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';

interface Props {
  pictures: readonly string[];
  /** In the order in which they are shared. */
  chosen: readonly string[];
  most: number;
  onPress: (url: string) => void;
}

const SIDE = Math.floor((Theme.SCREEN_WIDTH - 64) / 3);

/** All pictures of a goods, three in a row, with the places of the chosen ones. */
export const PictureSelector = ({ pictures, chosen, most, onPress }: Props) => (
  <View style={styles.grid}>
    {pictures.map((url, index) => {
      const number = chosen.indexOf(url) + 1;
      return (
        <PressArea
          key={url}
          role="checkbox"
          aria-checked={number > 0}
          aria-label={number > 0 ? `图片${index + 1}，第${number}张` : `图片${index + 1}`}
          onPress={() => onPress(url)}
          style={number === 0 && chosen.length >= most && styles.faded}
        >
          <ImageExtra source={url} resizeMode="cover" style={styles.picture} />
          <View style={[styles.mark, number > 0 && styles.chosen]}>
            {number > 0 ? (
              <Text style={styles.place}>{number}</Text>
            ) : (
              <ZIcon type={GLYPHS.tick} size={12} color={Theme.color_background} />
            )}
          </View>
        </PressArea>
      );
    })}
  </View>
);

const styles = Theme.createStyle({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, padding: 16 },
  faded: { opacity: 0.4 },
  picture: { width: SIDE, height: SIDE, borderRadius: 4 },
  mark: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Theme.color_background,
    borderRadius: 11,
    backgroundColor: Theme.mask_color,
  },
  chosen: { borderColor: Theme.color_theme, backgroundColor: Theme.color_theme },
  place: { fontSize: 12, lineHeight: 16, fontWeight: '600', color: Theme.color_background },
});
