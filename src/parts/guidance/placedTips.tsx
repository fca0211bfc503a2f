import { Image, View } from 'react-native';
import type { ScreenRect } from '@/components/base/measureOnScreen';
import { PressArea } from '@/components/form/PressArea';
import { showSlideMenu } from '@/components/menu/showSlideMenu';
import * as Theme from '@/components/theme/Theme';
import lineGuide2 from '@/components/vosk-img/line_guide2.png';
import lineGuide3 from '@/components/vosk-img/line_guide3.png';
import lineGuide4 from '@/components/vosk-img/line_guide4.png';
import lineGuide5 from '@/components/vosk-img/line_guide5.png';
import maskRect from '@/components/vosk-img/mask_rect.png';
import maskSquare from '@/components/vosk-img/mask_square.png';
import text2 from '@/components/vosk-img/text2.png';
import text3 from '@/components/vosk-img/text3.png';
import text4 from '@/components/vosk-img/text4.png';
import text4Link from '@/components/vosk-img/text4_1.png';
import text5 from '@/components/vosk-img/text5.png';
import text6 from '@/components/vosk-img/text6.png';
import text7 from '@/components/vosk-img/text7.png';
import { Navigator } from '@/framework/navigation/Navigator';
import { CoachMark } from './CoachMark';
import { showTip } from './showTip';
import { TipButton } from './TipButton';
import { arrowDisplay } from './tipColumn';
import { tipKeys } from './tipKeys';

const { SCREEN_WIDTH, TOP_OFFSET } = Theme;

/** The link from a tip to its help page. */
const Tutorial = ({ nav, onPress }: { nav: string; onPress: () => void }) => {
  const open = async (): Promise<void> => {
    onPress();
    await Navigator.checkTransition();
    Navigator.to('ROUTES_HELP_CENTER', { nav });
  };
  return (
    <PressArea role="link" aria-label="查看教程" hitSlop={14} onPress={open}>
      <Image source={text4Link} style={styles.link} />
    </PressArea>
  );
};

/** Shows the tip for the site switch in the slide menu. */
export const checkSiteSwitchNoti = ({ left, top, height }: ScreenRect): void => {
  const key = tipKeys.siteSwitch;
  void showTip(key, (close) => (
    <CoachMark
      key={key}
      name={key}
      label="在这里切换站点"
      hole={{ left: left - 4, top: top - 9, width: 110, height: 36 }}
      frame={maskRect}
      column={{ top: top + height + 15, left: left - 8, width: 128 }}
      onClose={close}
    >
      <Image source={lineGuide3} style={styles.longArrow} />
      <Image source={text6} style={styles.text6} />
      <TipButton onPress={close} />
    </CoachMark>
  ));
};

/** Shows the tip for the share button of a goods page. A playing video is stopped before the tutorial opens. */
export const checkItemShareNoti = ({ left, top, height }: ScreenRect, stopVideo?: () => void): void => {
  const key = tipKeys.itemShare;
  void showTip(key, (close) => (
    <CoachMark
      key={key}
      name={key}
      label="分享宝贝给客户"
      hole={{ left: left - 13, top: top - 13, width: 44, height: 44 }}
      frame={maskSquare}
      // Above it are the goods' pictures with their own buttons.
      column={{ top: top + height / 2 - 66, right: SCREEN_WIDTH - left + 17 }}
      onClose={close}
    >
      <View style={styles.beside}>
        <View style={styles.words}>
          <Image source={text4} style={styles.text4} />
          <TipButton style={styles.near} onPress={close} />
          <Tutorial
            nav="share_goods"
            onPress={() => {
              stopVideo?.();
              close();
            }}
          />
        </View>
        <Image source={lineGuide4} style={styles.wideArrow} />
      </View>
    </CoachMark>
  ));
};

/** Shows the tip for the share button of a stall's page. */
export const checkShopShareNoti = ({ left }: ScreenRect): void => {
  const key = tipKeys.shopShare;
  void showTip(key, (close) => (
    <CoachMark
      key={key}
      name={key}
      label="分享档口给客户"
      hole={{ left: left - 6, top: TOP_OFFSET, width: 44, height: 44 }}
      frame={maskSquare}
      column={{ top: TOP_OFFSET + 28, left: left - 134, width: 124 }}
      onClose={close}
    >
      <View style={[styles.arrowBox, styles.toRight]}>
        <Image source={lineGuide5} style={styles.arrow} />
      </View>
      <Image source={text5} style={styles.text5} />
      <TipButton style={styles.near} onPress={close} />
      <Tutorial nav="share_shop" onPress={close} />
    </CoachMark>
  ));
};

export const checkDiscoveryEntryNoti = (): Promise<boolean> => {
  const key = tipKeys.discoverEntry;
  return showTip(key, (close) => (
    <CoachMark
      key={key}
      name={key}
      label="发现在这里"
      hole={{ left: (SCREEN_WIDTH - 62) / 2, top: Math.max(TOP_OFFSET - 8, 0), width: 62, height: 62 }}
      frame={maskSquare}
      column={{ top: TOP_OFFSET + 77, left: 0, width: SCREEN_WIDTH }}
      onClose={close}
    >
      <Image source={lineGuide3} style={styles.longArrow} />
      <Image source={text3} style={styles.text3} />
      <TipButton onPress={close} />
    </CoachMark>
  ));
};

export const checkVideoEntryNoti = (): Promise<boolean> => {
  const key = tipKeys.videoEntry;
  return showTip(key, (close) => (
    <CoachMark
      key={key}
      name={key}
      label="视频在这里"
      hole={{ left: 5, top: TOP_OFFSET + 2, width: 40, height: 40 }}
      frame={maskSquare}
      column={{ top: TOP_OFFSET + 28, left: 35, width: 128 }}
      onClose={close}
    >
      <View style={styles.arrowBox}>
        <Image source={lineGuide2} style={styles.arrow} />
      </View>
      <Image source={text2} style={styles.text2} />
      <TipButton onPress={close} />
    </CoachMark>
  ));
};

/** Shows the tip for the Home tab's "more" button; its "next" opens the menu. */
export const checkMoreEntryNoti = (): Promise<boolean> => {
  const key = tipKeys.moreEntry;
  return showTip(
    key,
    (close) => (
      <CoachMark
        key={key}
        name={key}
        label="更多功能在这里"
        hole={{ left: SCREEN_WIDTH - 46, top: TOP_OFFSET + 2, width: 40, height: 40 }}
        frame={maskSquare}
        column={{ top: TOP_OFFSET + 28, right: 42, width: 128 }}
        onClose={close}
      >
        <View style={[styles.arrowBox, styles.toRight]}>
          <Image source={lineGuide5} style={styles.arrow} />
        </View>
        <Image source={text7} style={styles.text2} />
        <TipButton type="next" onPress={close} />
      </CoachMark>
    ),
    showSlideMenu,
  );
};

const styles = Theme.createStyle({
  longArrow: { display: arrowDisplay, width: 7, height: 124, marginBottom: 16 },
  arrowBox: { display: arrowDisplay, width: 94, height: 82, marginBottom: 16 },
  toRight: { alignItems: 'flex-end' },
  arrow: { width: 47, height: 82 },
  beside: { flexDirection: 'row', alignItems: 'center' },
  words: { alignItems: 'center' },
  /** The arrow's tip is at the bottom. */
  wideArrow: { display: arrowDisplay, width: 100, height: 38, marginBottom: 38 },
  near: { marginBottom: 8 },
  link: { width: 82, height: 17 },
  text2: { width: 128, height: 48, marginBottom: 12 },
  text3: { width: 192, height: 48, marginBottom: 12 },
  text4: { width: 136, height: 48, marginBottom: 12 },
  text5: { width: 96, height: 48, marginBottom: 12 },
  text6: { width: 128, height: 24, marginBottom: 12 },
});
