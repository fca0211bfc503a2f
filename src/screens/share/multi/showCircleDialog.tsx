import { Linking, Text, View } from 'react-native';
import { BarPill } from '@/components/bottombar/BarPill';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { openSheet } from '@/components/overlay/openSheet';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';

export interface CircleReport {
  isCopied: boolean;
  saved: number;
  /** Pictures that are still to be saved. */
  missing: number;
  /** Why, where people can do something about it. */
  reason: string;
}

type Answer = 'open' | 'retry';

const Line = ({ isGood, text }: { isGood: boolean; text: string }) => (
  <View style={styles.line}>
    <ZIcon
      type={isGood ? GLYPHS.success : GLYPHS.failure}
      size={18}
      color={isGood ? Theme.companions.in_stock : Theme.color_theme}
      marginRight={8}
    />
    <Text style={styles.words}>{text}</Text>
  </View>
);

const CircleDialog = ({
  isCopied,
  saved,
  missing,
  reason,
  close,
}: CircleReport & { close: (answer?: Answer) => void }) => (
  <View style={styles.dialog}>
    <Text role="heading" style={Theme.commonStyles.top_view_title_bold}>
      去朋友圈分享
    </Text>
    <View style={styles.lines}>
      <Line isGood={isCopied} text={isCopied ? '文字已自动复制' : '文字复制失败'} />
      {saved > 0 && <Line isGood text={missing > 0 ? `${saved}张图片已下载至相册` : '图片已下载至相册'} />}
      {missing > 0 && <Line isGood={false} text={[`${missing}张图片下载失败`, reason].filter(Boolean).join('，')} />}
    </View>
    <View style={styles.buttons}>
      {missing > 0 && <BarPill name="重试" kind="side" onPress={() => close('retry')} style={styles.button} />}
      <BarPill name="打开微信" isLone onPress={() => close('open')} style={styles.button} />
    </View>
  </View>
);

/** Shows what is ready for the timeline. Undefined when the dialog is closed without an answer. */
export const showCircleDialog = (report: CircleReport): Promise<Answer | undefined> =>
  openSheet<Answer>(
    { modalKey: 'CIRCLE_SHARE', animationType: 'fade', maskClosable: true, role: 'alertdialog', label: '去朋友圈分享' },
    (close) => <CircleDialog {...report} close={close} />,
  );

/** True when WeChat has come to the front. */
export const openWechat = async (): Promise<boolean> => {
  try {
    await Linking.openURL('weixin://');
    return true;
  } catch (error) {
    console.log('微信未打开', error);
    Toast.info('请先安装微信', 2);
    return false;
  }
};

const styles = Theme.createStyle({
  dialog: {
    width: Theme.SCREEN_WIDTH * 0.75,
    paddingTop: 24,
    borderRadius: 8,
    alignItems: 'center',
    backgroundColor: Theme.color_background,
    ...Theme.depth.overlay,
  },
  lines: { alignSelf: 'stretch', marginVertical: 16, paddingHorizontal: 24 },
  line: { flexDirection: 'row', alignItems: 'center', paddingVertical: 6 },
  words: { ...Theme.commonStyles.font_base, flex: 1 },
  buttons: { flexDirection: 'row', height: 56, paddingHorizontal: 12, paddingBottom: 12 },
  button: { flex: 1 },
});
