import { Image, View, type ImageSourcePropType } from 'react-native';
import type { ScreenRect } from '@/components/base/measureOnScreen';
import * as Theme from '@/components/theme/Theme';
import lineGuide2 from '@/components/vosk-img/line_guide2.png';
import lineGuide5 from '@/components/vosk-img/line_guide5.png';
import maskSquare from '@/components/vosk-img/mask_square.png';
import { CoachMark } from './CoachMark';
import { TipButton } from './TipButton';
import { arrowDisplay, tipColumn } from './tipColumn';

export interface TipStyle {
  /** The words in the picture, for screen readers. */
  text: string;
  textImage: ImageSourcePropType;
  textWidth?: number;
  textHeight?: number;
  focusImage?: ImageSourcePropType;
  focusWidth?: number;
  focusHeight?: number;
  focusTopOffset?: number;
  focusLeftOffset?: number;
}

interface Props extends TipStyle {
  name: string;
  layout: ScreenRect;
  onClose: () => void;
}

/** A coach mark over a measured target: an arrow, a line of text and a button, on the side that has room. */
export const CommonTip = ({
  name,
  layout,
  onClose,
  text,
  textImage,
  textWidth = 192,
  textHeight = 24,
  focusImage = maskSquare,
  focusWidth = 60,
  focusHeight = 60,
  focusTopOffset = -6,
  focusLeftOffset = -6,
}: Props) => {
  const { isUpward, isLeftward, ...place } = tipColumn(layout, { width: textWidth, height: textHeight });
  const hole = {
    left: layout.left + focusLeftOffset,
    top: layout.top + focusTopOffset,
    // Never smaller than the target.
    width: Math.max(focusWidth, layout.width - 2 * focusLeftOffset),
    height: Math.max(focusHeight, layout.height - 2 * focusTopOffset),
  };
  // The arrows are mirror images of each other. Browsers sometimes paint a mirrored layer on black, but never a rotated
  // one.
  const arrow = isLeftward === isUpward ? lineGuide2 : lineGuide5;
  const column = { ...place, width: textWidth, flexDirection: isUpward ? 'column-reverse' : 'column' } as const;
  return (
    <CoachMark name={name} hole={hole} frame={focusImage} column={column} label={text} onClose={onClose}>
      <View style={[styles.arrowBox, isLeftward && styles.toRight]}>
        <Image source={arrow} style={[styles.arrow, isUpward && styles.turned]} />
      </View>
      <Image source={textImage} style={[styles.text, { width: textWidth, height: textHeight }]} />
      <TipButton onPress={onClose} />
    </CoachMark>
  );
};

const styles = Theme.createStyle({
  arrowBox: { display: arrowDisplay, width: 70, height: 58, marginBottom: 3 },
  toRight: { alignItems: 'flex-end' },
  arrow: { width: 35, height: 58 },
  turned: { transform: [{ rotate: '180deg' }] },
  text: { marginBottom: 16 },
});
