import { Image, View, type ImageSourcePropType } from 'react-native';
import * as Theme from '../../components/theme/Theme';
import lineGuide2 from '../../components/vosk-img/line_guide2.png';
import maskSquare from '../../components/vosk-img/mask_square.png';
import { CoachMark, type Place } from './CoachMark';
import { TipButton } from './TipButton';
import { arrowDisplay, tipColumn } from './tipColumn';

export interface TipLook {
  /** What the drawn words say. */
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

interface Props extends TipLook {
  name: string;
  layout: Place;
  onClose: () => void;
}

/** A coach mark over a measured target: an arrow, a line of words and a button, on the side where there is room. */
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
    width: focusWidth,
    height: focusHeight,
  };
  const mirrored = { transform: [{ scaleX: isLeftward ? -1 : 1 }, { scaleY: isUpward ? -1 : 1 }] };
  const column = { ...place, width: textWidth, flexDirection: isUpward ? 'column-reverse' : 'column' } as const;
  return (
    <CoachMark name={name} hole={hole} frame={focusImage} column={column} label={text} onClose={onClose}>
      <View style={[styles.arrowBox, mirrored]}>
        <Image source={lineGuide2} style={styles.arrow} />
      </View>
      <Image source={textImage} style={[styles.text, { width: textWidth, height: textHeight }]} />
      <TipButton onPress={onClose} />
    </CoachMark>
  );
};

const styles = Theme.createStyle({
  arrowBox: { display: arrowDisplay, width: 70, height: 58, marginBottom: 3 },
  arrow: { width: 35, height: 58 },
  text: { marginBottom: 16 },
});
