import { Image, View, type ImageSourcePropType } from 'react-native';
import type { ScreenRect } from '@/components/base/measureOnScreen';
import * as Theme from '@/components/theme/Theme';
import lineChartFrame from '@/components/vosk-img/line_chart_frame.png';
import shopTrendFrame from '@/components/vosk-img/shop_trend_chart_frame.png';
import arrow from '@/components/vosk-img/trend_chart_line.png';
import words from '@/components/vosk-img/trend_chart_text.png';
import type { StateKey } from '@/framework/store/stateKey';
import { CoachMark } from './CoachMark';
import { showTip } from './showTip';
import { TipButton } from './TipButton';
import { tipKeys } from './tipKeys';

interface Props {
  name: string;
  /** The position of the legend. */
  layout: ScreenRect;
  frame: ImageSourcePropType;
  /** The usual size of the hole around the legend's middle. */
  size: { width: number; height: number };
  onClose: () => void;
}

const COLUMN = 144;

/** Points at a chart's legend, from the side that has room. */
const TrendChartTip = ({ name, layout, frame, size, onClose }: Props) => {
  const middle = { x: layout.left + layout.width / 2, y: layout.top + layout.height / 2 };
  const isAbove = middle.y >= Theme.SCREEN_HEIGHT / 2;
  // Never smaller than the legend, nor wider than the screen.
  const width = Math.min(Math.max(size.width, layout.width), Theme.SCREEN_WIDTH);
  const height = Math.max(size.height, layout.height);
  const hole = { width, height, left: middle.x - width / 2, top: middle.y - height / 2 };
  const column = {
    width: COLUMN,
    left: middle.x - COLUMN / 2,
    top: isAbove ? layout.top - 220 : layout.top + layout.height + 15,
    flexDirection: isAbove ? 'column-reverse' : 'column',
  } as const;
  return (
    <CoachMark
      name={name}
      hole={hole}
      frame={frame}
      column={column}
      label="点击图例，可以隐藏或显示对应的数据"
      onClose={onClose}
    >
      <Image source={arrow} style={[styles.arrow, isAbove && styles.turned]} />
      <TipButton onPress={onClose} />
      <View style={styles.gap} />
      <Image source={words} style={styles.words} />
    </CoachMark>
  );
};

const legendTip =
  (key: StateKey<boolean>, frame: ImageSourcePropType, size: Props['size']) =>
  (layout: ScreenRect): void =>
    void showTip(key, (close) => (
      <TrendChartTip key={key} name={key} layout={layout} frame={frame} size={size} onClose={close} />
    ));

export const checkShopTrendChartNoti = legendTip(tipKeys.shopTrendChart, shopTrendFrame, { width: 151, height: 36 });

export const checkUploadTrendLineChartNoti = legendTip(tipKeys.uploadTrendLineChart, lineChartFrame, {
  width: 269,
  height: 74,
});

const styles = Theme.createStyle({
  arrow: { width: 7, height: 100, marginVertical: 8 },
  turned: { transform: [{ rotate: '180deg' }] },
  gap: { height: 12 },
  words: { width: COLUMN, height: 48 },
});
