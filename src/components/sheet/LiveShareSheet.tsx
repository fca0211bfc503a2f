import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { clipboard } from '@/platform/clipboard';
import { PressArea } from '../form/PressArea';
import { modalHide } from '../overlay/modalShow';
import { Toast } from '../overlay/Toast';
import * as Theme from '../theme/Theme';
import icon_copy_link from '../vosk-img/icon_copy_link.png';
import icon_copy_title from '../vosk-img/icon_copy_title.png';
import icon_share_circle from '../vosk-img/icon_share_circle.png';
import icon_share_qq from '../vosk-img/icon_share_qq.png';
import icon_share_qqzone from '../vosk-img/icon_share_qqzone.png';
import icon_share_wechat from '../vosk-img/icon_share_wechat.png';
import icon_share_weibo from '../vosk-img/icon_share_weibo.png';
import { sheetServices, type ShareContent, type ShareTarget } from './sheetServices';

const targets: readonly (readonly [string, ShareTarget, ImageSourcePropType])[] = [
  ['朋友圈', 'moments', icon_share_circle],
  ['微信好友', 'wechat', icon_share_wechat],
  ['QQ好友', 'qq', icon_share_qq],
  ['QQ空间', 'qqZone', icon_share_qqzone],
  ['新浪微博', 'weibo', icon_share_weibo],
];

const copy = async (text = ''): Promise<void> => {
  Toast.loading('加载中');
  try {
    await clipboard.setText(text);
    Toast.info('已复制到剪贴板, 粘贴即可');
  } catch (error) {
    console.log('复制失败', error);
    Toast.info('复制失败');
  }
};

const share = async (target: ShareTarget, content?: ShareContent): Promise<void> => {
  if (!content) return Toast.info('请先选择分享内容');
  try {
    const outcome = await sheetServices.share(target, content);
    if (outcome === 'cancelled') Toast.info('分享已取消', 1);
    // WeChat doesn't report whether anything was sent.
    else if (outcome === 'shared' && !['wechat', 'moments'].includes(target)) Toast.success('分享成功', 1);
  } catch (error) {
    Toast.info((error as { msg?: string } | null)?.msg || '出错了(>_<)...', 1);
  }
};

interface ChoiceProps {
  text: string;
  image: ImageSourcePropType;
  onPress: () => Promise<void>;
}

const Choice = ({ text, image, onPress }: ChoiceProps) => (
  <PressArea
    onPress={() => {
      modalHide();
      void onPress();
    }}
    style={styles.choice}
  >
    <Image source={image} style={styles.image} />
    <Text numberOfLines={1} style={Theme.commonStyles.font_tip_sm}>
      {text}
    </Text>
  </PressArea>
);

/** The share targets for a live room. */
export const LiveShareSheet = ({ shareContent }: { shareContent?: ShareContent }) => (
  <View style={styles.sheet}>
    <Text role="heading" style={styles.title}>
      分享至
    </Text>
    <View style={styles.row}>
      {targets.map(([text, target, image]) => (
        <Choice key={text} text={text} image={image} onPress={() => share(target, shareContent)} />
      ))}
    </View>
    <View style={styles.row}>
      <Choice text="复制链接" image={icon_copy_link} onPress={() => copy(shareContent?.link || shareContent?.text)} />
      <Choice text="复制标题" image={icon_copy_title} onPress={() => copy(shareContent?.title)} />
      {[0, 1, 2].map((place) => (
        <View key={place} style={styles.choice} />
      ))}
    </View>
    <PressArea onPress={() => modalHide()} style={styles.cancel}>
      <Text style={Theme.commonStyles.top_view_title}>取消</Text>
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  sheet: {
    width: Theme.SCREEN_WIDTH,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Theme.color_background,
  },
  title: { ...Theme.commonStyles.top_view_title_bold, height: 44, lineHeight: 44, textAlign: 'center' },
  row: { height: 116, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  choice: { width: 60, alignItems: 'center', rowGap: 8 },
  image: { width: 60, height: 60 },
  cancel: { ...Theme.borderStyle.border_shallow_top, height: 48, alignItems: 'center', justifyContent: 'center' },
});
