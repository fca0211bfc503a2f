import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import can_get_points from '@/components/vosk-img/can_get_points.png';

/** Other firms are shown by their short names in their own colours, tools by an icon. */
export type ShareMark =
  | { text: string; color: string }
  | { glyph: keyof typeof GLYPHS }
  | { image: ImageSourcePropType };

const SIZE = 48;

const Mark = ({ mark, isGrey }: { mark: ShareMark; isGrey?: boolean }) => {
  if ('image' in mark) return <Image source={mark.image} style={styles.circle} />;
  if ('glyph' in mark) {
    const color = isGrey ? Theme.alpha(Theme.color_default_font, 0.6) : Theme.color_base_;
    return (
      <View style={styles.circle}>
        <ZIcon type={GLYPHS[mark.glyph]} size={22} color={color} />
      </View>
    );
  }
  return (
    <View aria-hidden style={[styles.circle, { backgroundColor: Theme.alpha(mark.color, 0.12) }]}>
      <Text style={[styles.short, { color: mark.color }]}>{mark.text}</Text>
    </View>
  );
};

interface Props {
  title: string;
  mark: ShareMark;
  /** Sharing here earns the user's stall points. */
  hasPoints?: boolean;
  /** It can be pressed, but only shows why it isn't available. */
  isGrey?: boolean;
  disabled?: boolean;
  onPress: () => unknown;
}

/** One target to share to, or one action such as copying the link. */
export const ShareEntry = ({ title, mark, hasPoints, isGrey, disabled, onPress }: Props) => (
  <PressArea
    disabled={disabled}
    aria-disabled={disabled}
    onPress={onPress}
    style={[styles.entry, disabled && styles.disabled]}
  >
    <Mark mark={mark} isGrey={isGrey} />
    <Text numberOfLines={1} style={[styles.title, isGrey && styles.greyTitle]}>
      {title}
    </Text>
    {hasPoints && <Image source={can_get_points} aria-label="可得积分" style={styles.points} />}
  </PressArea>
);

const styles = Theme.createStyle({
  entry: { width: 60, maxWidth: '100%', alignItems: 'center' },
  disabled: { opacity: 0.4 },
  circle: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: Theme.companions.chip_fill,
  },
  short: { fontSize: 15, lineHeight: 20, fontWeight: Theme.text_weight_medium },
  points: { position: 'absolute', top: -4, left: 34, width: 32, height: 14 },
  title: { marginTop: 8, fontSize: 12, lineHeight: 18, color: Theme.color_base_ },
  greyTitle: { color: Theme.color_default_font },
});
