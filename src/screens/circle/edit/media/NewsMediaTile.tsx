import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import { SelectionBadge } from './SelectionBadge';

interface Props {
  imgUrl: string;
  /** What a screen reader calls it. */
  label: string;
  orderKey: string;
  onlySelected?: boolean;
  disabled?: boolean;
  onPress: () => void;
  onLongPress: () => void;
  /** Lies over the picture. */
  children?: ReactNode;
}

/** A picture or video that may go into the post. */
export const NewsMediaTile = ({ imgUrl, label, children, onPress, onLongPress, ...badge }: Props) => (
  <View style={styles.tile}>
    <PressArea
      role="checkbox"
      aria-checked={badge.orderKey !== ''}
      aria-label={badge.orderKey && !badge.onlySelected ? `${label} 第${badge.orderKey}张` : label}
      onPress={onPress}
      onLongPress={onLongPress}
    >
      <ImageExtra source={imgUrl} resizeMode="cover" style={styles.picture} />
      {children}
      <SelectionBadge {...badge} style={styles.badge} />
    </PressArea>
  </View>
);

/** The first tile: uploads from the phone. */
export const NewsUploadTile = ({ onPress }: { onPress: () => unknown }) => (
  <PressArea onPress={onPress} style={[styles.tile, styles.upload]}>
    <ZIcon type={GLYPHS.menu} size={24} color="#999999" />
    <Text style={styles.uploadName}>本地上传</Text>
  </PressArea>
);

const GAP = 16;
const IN_A_ROW = Theme.isEnlarged ? 2 : 3;
const SIZE = Math.floor((Theme.SCREEN_WIDTH - (IN_A_ROW + 1) * GAP) / IN_A_ROW);

export const tile = { width: SIZE, height: SIZE, borderRadius: 4 } as const;

export const grid = { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, paddingHorizontal: GAP } as const;

const styles = Theme.createStyle({
  tile: { ...tile, overflow: 'hidden' },
  picture: { width: SIZE, height: SIZE },
  badge: { position: 'absolute', top: 8, right: 8 },
  upload: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#F7F7F7' },
  uploadName: { marginTop: 6, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
});
