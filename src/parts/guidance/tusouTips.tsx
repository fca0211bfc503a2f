import { useState } from 'react';
import type { ScreenRect } from '@/components/base/measureOnScreen';
import { Image } from 'react-native';
import { TopView } from '@/components/overlay/TopView';
import * as Theme from '@/components/theme/Theme';
import lineUp from '@/components/vosk-img/icon_tusou_lineup.png';
import rect3 from '@/components/vosk-img/icon_tusou_rect3.png';
import tip1 from '@/components/vosk-img/icon_tusou_tip1.png';
import tip2 from '@/components/vosk-img/icon_tusou_tip2.png';
import tip3 from '@/components/vosk-img/icon_tusou_tip3.png';
import { Store } from '@/framework/store/Store';
import { CoachMark } from './CoachMark';
import { removeWithPage } from './removeWithPage';
import { TipButton } from './TipButton';
import { arrowDisplay } from './tipColumn';
import { TUSOU_TIP_1, TUSOU_TIP_2, TUSOU_TIP_3, tipKeys, tusouTipKeys } from './tipKeys';

type TipKey = (typeof tusouTipKeys)[number];
type StepProps = { name: string; frame?: ScreenRect; onClose: () => void };

const { SCREEN_WIDTH, SCREEN_HEIGHT, TOP_OFFSET, IPHONE_X_LANDSCOPE } = Theme;

/** The height of the bar under the results. */
const BAR = 50 + IPHONE_X_LANDSCOPE;
const BAND = 92;

/** The row of regions above the bottom bar. */
const RegionsStep = ({ name, onClose }: StepProps) => (
  <CoachMark
    name={name}
    label="选择图片中的宝贝"
    hole={{ left: 0, top: SCREEN_HEIGHT - BAR - BAND, width: SCREEN_WIDTH, height: BAND }}
    column={{ bottom: BAR + 98, left: (SCREEN_WIDTH - 144) / 2, width: 144 }}
    onClose={onClose}
  >
    <Image source={tip1} style={styles.text1} />
    <TipButton type="next" style={styles.near} onPress={onClose} />
    <Image source={lineUp} style={[styles.line, styles.down]} />
  </CoachMark>
);

const SQUARE = 0.88 * SCREEN_WIDTH;
const middle: ScreenRect = {
  left: (SCREEN_WIDTH - SQUARE) / 2,
  top: (SCREEN_HEIGHT - SQUARE) / 2,
  width: SQUARE,
  height: SQUARE,
};

/** How far the frame's corners extend beyond the picture. */
const RIM = 4;
/** Height of arrow, text and button. */
const FRAME_COLUMN = 210;

/** The frame that marks the searched part of the picture. */
const FrameStep = ({ name, frame = middle, onClose }: StepProps) => {
  const hole = {
    left: frame.left - RIM,
    top: frame.top - RIM,
    width: frame.width + 2 * RIM,
    height: frame.height + 2 * RIM,
  };
  const below = hole.top + hole.height + 8;
  return (
    <CoachMark
      name={name}
      label="拖动边框调整范围"
      hole={hole}
      column={{ top: Math.min(below, SCREEN_HEIGHT - FRAME_COLUMN), left: (SCREEN_WIDTH - 160) / 2, width: 160 }}
      onClose={onClose}
    >
      <Image source={lineUp} resizeMode="contain" style={styles.shortLine} />
      <Image source={tip2} style={styles.text2} />
      <TipButton onPress={onClose} />
    </CoachMark>
  );
};

/** The button that opens the frame. */
const CropStep = ({ name, onClose }: StepProps) => (
  <CoachMark
    name={name}
    label="点这里框选图片"
    hole={{ left: (SCREEN_WIDTH - 62) / 2, top: Math.max(TOP_OFFSET - 4, 0), width: 62, height: 62 }}
    frame={rect3}
    column={{ top: TOP_OFFSET + 76, left: (SCREEN_WIDTH - 134) / 2, width: 134 }}
    onClose={onClose}
  >
    <Image source={lineUp} style={styles.line} />
    <Image source={tip3} style={styles.text3} />
    <TipButton onPress={onClose} />
  </CoachMark>
);

const steps = { [TUSOU_TIP_1]: RegionsStep, [TUSOU_TIP_2]: FrameStep, [TUSOU_TIP_3]: CropStep };

/** Shows the given tips one after the other. Each counts as seen when it is closed. */
const Sequence = ({ keys, frame, onFinish }: { keys: readonly TipKey[]; frame?: ScreenRect; onFinish: () => void }) => {
  const [place, setPlace] = useState(0);
  const key = keys[place];
  if (!key) return null;
  const Step = steps[key] ?? CropStep;
  const close = (): void => {
    Store.update(key, true);
    if (place + 1 < keys.length) setPlace(place + 1);
    else onFinish();
  };
  return <Step key={key} name={key} frame={frame} onClose={close} />;
};

/**
 * Explains the image search with those of the tips that haven't been seen yet. Resolves when the last one has closed.
 * `frame` is the picture's position.
 */
export const checkTusouTips = (keys: readonly TipKey[] = tusouTipKeys, frame?: ScreenRect): Promise<void> => {
  const unseen = keys.filter((key) => !Store.get(key));
  if (unseen.length === 0) return Promise.resolve();
  const name = tipKeys.tusouTips;
  return new Promise((resolve) => {
    const stop = removeWithPage(name);
    const onGone = (): void => {
      stop();
      resolve();
    };
    const element = <Sequence keys={unseen} frame={frame} onFinish={() => TopView.remove(name)} />;
    TopView.set({ name, onGone, element });
  });
};

const styles = Theme.createStyle({
  near: { marginBottom: 8 },
  line: { display: arrowDisplay, width: 7, height: 124, marginBottom: 16 },
  down: { marginBottom: 0, transform: [{ rotate: '180deg' }] },
  shortLine: { display: arrowDisplay, width: 7, height: 84, marginBottom: 16 },
  text1: { width: 144, height: 48, marginBottom: 12 },
  text2: { width: 160, height: 48, marginBottom: 12 },
  text3: { width: 134, height: 48, marginBottom: 12 },
});
