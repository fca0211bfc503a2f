import { useEffect, useEffectEvent, useState, type Ref } from 'react';
import { Image, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { PageName } from '@/components/page/PageName';
import * as Theme from '@/components/theme/Theme';
import type { PixelSize } from '@/platform/pictureEditor';
import type { Box } from '@/utils/image/cropGeometry';
import { searchImage } from '@/utils/image/searchImage';
import { CropFrame } from './CropFrame';
import { boxIn, frameOf } from './frame';
import { RegionStrip } from './RegionStrip';
import { usePictureSize } from './usePictureSize';
import { Searching } from './Searching';

interface Props {
  uri: string;
  /** The picture under the frame, as large as it is shown. */
  pictureRef?: Ref<View>;
  /** What the service found in the picture; absent until it has answered. */
  regions?: readonly Box[];
  /** The picture and what was found are on the screen. */
  onReady: () => void;
  /** A part of the picture, or all of it. */
  onConfirm: (box?: Box) => void;
  onBack: () => void;
}

interface Choice {
  /** Index in the strip: 0 for the whole picture, -1 for a part that the user has framed. */
  index: number;
  /** In pixels. */
  box?: Box;
}

/** Room around the picture for a thumb on its corners. */
const MARGIN = 0.06 * Theme.SCREEN_WIDTH;

/** Picture pixels per point when the picture is as large as the space allows. */
const pixelsPerPointIn = (size: PixelSize, room: PixelSize): number =>
  Math.max(size.width / (room.width - 2 * MARGIN), size.height / (room.height - 2 * MARGIN));

/** The searched picture, with a frame around the part that is searched. */
export const CropHeader = ({ uri, pictureRef, regions, onReady, onConfirm, onBack }: Props) => {
  const measured = usePictureSize(uri);
  const size = measured === 'unknown' ? undefined : measured;
  const [room, setRoom] = useState<PixelSize>();
  const [confirmed, setConfirmed] = useState<Choice>({ index: 0 });
  const [choice, setChoice] = useState(confirmed);

  const isReady = Boolean(measured && regions);
  const notifyReady = useEffectEvent(onReady);
  useEffect(() => {
    if (isReady) notifyReady();
  }, [isReady]);

  const confirm = (): void => {
    setConfirmed(choice);
    onConfirm(choice.index === 0 ? undefined : choice.box);
  };
  const goBack = (): void => {
    setChoice(confirmed);
    onBack();
  };

  const renderPicture = () => {
    if (!size || !room) return null;
    const pixelsPerPoint = pixelsPerPointIn(size, room);
    const shown = { width: size.width / pixelsPerPoint, height: size.height / pixelsPerPoint };
    return (
      <View ref={pictureRef} collapsable={false} style={shown}>
        <Image source={{ uri }} style={shown} />
        <CropFrame
          size={shown}
          frame={frameOf(choice.box ?? [0, 0, size.width, size.height], pixelsPerPoint, shown)}
          onChange={(frame) => setChoice({ index: -1, box: boxIn(frame, pixelsPerPoint) })}
        />
      </View>
    );
  };

  return (
    <View style={styles.header}>
      <PageName>以图搜款</PageName>
      <View style={styles.bar}>
        <PressArea aria-label="返回" onPress={goBack} style={styles.back}>
          <ZIcon type={GLYPHS.back} size={24} color={Theme.color_background} />
        </PressArea>
      </View>
      <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)} style={styles.room}>
        {renderPicture()}
      </View>
      {isReady ? (
        <>
          {size && regions && (
            <RegionStrip
              uri={uri}
              size={size}
              regions={regions}
              chosen={choice.index}
              onChoose={(index) => setChoice({ index, box: regions[index - 1] })}
            />
          )}
          <View style={styles.buttons}>
            <PressArea onPress={() => searchImage()} style={styles.button}>
              <Text style={styles.buttonText}>重选</Text>
            </PressArea>
            <PressArea onPress={confirm} style={styles.button}>
              <Text style={styles.buttonText}>确定</Text>
            </PressArea>
          </View>
        </>
      ) : (
        <Searching />
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  header: {
    ...Theme.absoluteFillObject,
    paddingTop: Theme.TOP_OFFSET,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    backgroundColor: '#222',
  },
  bar: { height: 44, justifyContent: 'center' },
  back: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  buttons: { height: 50, flexDirection: 'row', justifyContent: 'space-between' },
  button: { height: 50, justifyContent: 'center', paddingHorizontal: 20 },
  buttonText: { fontSize: 16, lineHeight: 22, color: Theme.color_background },
});
