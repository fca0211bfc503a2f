import { Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';

const kinds = {
  flagship: { name: '旗舰', width: 40, ground: Theme.color_theme, fold: '#7C0C19' },
  gold: { name: '金牌', width: 33, ground: Theme.color_gold, fold: '#533A0D' },
} as const;

/** A ribbon around the right edge of a stall's picture. */
export const PictureFlag = ({ kind }: { kind: keyof typeof kinds }) => {
  const { name, width, ground, fold } = kinds[kind];
  return (
    <View style={[styles.flag, { width }]}>
      <View style={[styles.ribbon, { backgroundColor: ground }]}>
        <Text style={styles.name}>{name}</Text>
      </View>
      <View style={[styles.fold, { borderTopColor: fold }]} />
    </View>
  );
};

const styles = Theme.createStyle({
  flag: { position: 'absolute', top: 4, right: -4, height: 19, alignItems: 'flex-end', pointerEvents: 'none' },
  ribbon: {
    width: '100%',
    height: 15,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 3,
    borderBottomRightRadius: 0,
  },
  name: { fontSize: 10, lineHeight: 14, fontWeight: Theme.text_weight_medium, color: Theme.color_background },
  fold: { borderTopWidth: 4, borderRightWidth: 4, borderRightColor: 'transparent' },
});
