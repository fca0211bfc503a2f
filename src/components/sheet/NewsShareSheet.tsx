import { Text, View, type ImageSourcePropType } from 'react-native';
import type { NewsPost } from '@/framework/api/records/post';
import { PressArea } from '../form/PressArea';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import { ImageExtra } from '../image/ImageExtra';
import { modalHide } from '../overlay/modalShow';
import * as Theme from '../theme/Theme';
import icon_copy_link from '../vosk-img/icon_copy_link.png';
import icon_copy_title from '../vosk-img/icon_copy_title.png';
import icon_share_circle from '../vosk-img/icon_share_circle.png';
import icon_share_qq from '../vosk-img/icon_share_qq.png';
import icon_share_qqzone from '../vosk-img/icon_share_qqzone.png';
import icon_share_wechat from '../vosk-img/icon_share_wechat.png';
import icon_share_weibo from '../vosk-img/icon_share_weibo.png';
import icon_shipin from '../vosk-img/icon_shipin.png';
import icon_xiazaitupian from '../vosk-img/icon_xiazaitupian.png';
import { copyTitle, copyUrl, sharePost } from './postShare';
import { sheetServices } from './sheetServices';

export const ShowNewsShareSheetModalKey = 'showNewsShareSheetModal';

export interface NewsShareSheetProps {
  data: NewsPost;
  /** Called after a share. */
  onConfirm?: () => void;
}

const targets = [
  ['朋友圈', 'moments', icon_share_circle],
  ['微信好友', 'wechat', icon_share_wechat],
  ['QQ好友', 'qq', icon_share_qq],
  ['QQ空间', 'qqZone', icon_share_qqzone],
  ['新浪微博', 'weibo', icon_share_weibo],
] as const;

const MEGABYTE = 2 ** 20;

const close = (): void => modalHide(ShowNewsShareSheetModalKey);

/** The share targets for a post of the distribution circle, and actions such as saving its pictures. */
export const NewsShareSheet = ({ data, onConfirm }: NewsShareSheetProps) => {
  const { goods_wap_url, img_list, video_url, video_size } = data;
  return (
    <View style={styles.sheet}>
      <View style={styles.header}>
        <Text style={styles.title}>分享至</Text>
        <ZIcon
          type={GLYPHS.closeCard}
          size={14}
          color="#333"
          label="关闭"
          onPress={close}
          wrapperStyle={styles.close}
        />
      </View>
      <View style={[styles.row, styles.line]}>
        {goods_wap_url ? (
          targets.map(([text, target, image]) => (
            <Choice key={text} text={text} image={image} onPress={() => sharePost(data, target, onConfirm)} />
          ))
        ) : (
          <Text style={styles.notice}>此商品不支持分享链接，您可下载图片或视频后自行在第三方平台分享</Text>
        )}
      </View>
      <View style={[styles.row, styles.lastRow]}>
        <Choice text="复制链接" image={icon_copy_link} isInactive={!goods_wap_url} onPress={() => copyUrl(data)} />
        <Choice text="复制标题" image={icon_copy_title} onPress={() => copyTitle(data)} />
        <Choice
          text="下载图片"
          image={icon_xiazaitupian}
          isInactive={!img_list?.length}
          onPress={() => sheetServices.downloadMultiImgs(img_list)}
        />
        <Choice
          text="下载视频"
          image={icon_shipin}
          isInactive={!video_url}
          onPress={() => sheetServices.downloadVideo({ uri: video_url, size: Math.ceil(video_size / MEGABYTE) })}
        />
        <View style={styles.choice} />
      </View>
    </View>
  );
};

interface ChoiceProps {
  text: string;
  image: ImageSourcePropType;
  isInactive?: boolean;
  onPress: () => unknown;
}

const Choice = ({ text, image, isInactive = false, onPress }: ChoiceProps) => (
  <PressArea
    disabled={isInactive}
    style={styles.choice}
    onPress={() => {
      close();
      void onPress();
    }}
  >
    <View style={isInactive && styles.inactive}>
      <ImageExtra source={image} style={styles.image} />
      <Text style={styles.text} numberOfLines={1}>
        {text}
      </Text>
    </View>
  </PressArea>
);

const styles = Theme.createStyle({
  sheet: {
    width: Theme.SCREEN_WIDTH,
    paddingHorizontal: 16,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Theme.color_background,
  },
  header: { paddingTop: 16, paddingBottom: 8, alignItems: 'center' },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: Theme.color_theme_darker },
  close: { position: 'absolute', top: 14, right: 0, padding: 4 },
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 16 },
  line: { borderBottomWidth: 1, borderBottomColor: Theme.color_line },
  lastRow: { paddingBottom: 24 },
  notice: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '600', color: Theme.color_system_btn },
  choice: { width: 48 },
  inactive: { opacity: 0.4 },
  image: { width: 48, height: 48, marginBottom: 12 },
  text: { fontSize: 10, lineHeight: 14, fontWeight: '600', color: '#666666', textAlign: 'center' },
});
