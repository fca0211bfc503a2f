import { Image, Text, View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { modalHide, modalShow } from '@/components/overlay/modalShow';
import * as Theme from '@/components/theme/Theme';
import icon_ali from '@/components/vosk-img/icon_ali.png';
import icon_lazada from '@/components/vosk-img/icon_lazada.png';
import icon_shopee from '@/components/vosk-img/icon_shopee.png';
import { siteAddress } from '@/utils/links/platformSites';

const UPLOAD_EXTRA_SHEET = 'UPLOAD_EXTRA_SHEET';

const platforms = [
  ['传阿里', icon_ali],
  ['传Shopee', icon_shopee],
  ['传Lazada', icon_lazada],
] as const;

const webDomain = (): string => siteAddress('webHost').replace(/^https?:\/\//, '');

/** The platforms that accept uploads only from a computer. */
const UploadExtraSheet = () => (
  <View style={styles.sheet}>
    <Text style={styles.title}>更多平台请在电脑端{webDomain()}上传</Text>
    <ZIcon
      type={GLYPHS.close}
      size={16}
      color={Theme.color_base}
      label="关闭"
      onPress={() => modalHide(UPLOAD_EXTRA_SHEET)}
      wrapperStyle={styles.close}
    />
    <View style={styles.captionRow}>
      <View style={styles.line} />
      <Text style={Theme.commonStyles.font_tip_sm}>电脑端有以下平台</Text>
      <View style={styles.line} />
    </View>
    <View style={styles.platforms}>
      {platforms.map(([name, picture]) => (
        <View key={name} style={styles.platform}>
          <Image source={picture} style={styles.picture} />
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
    </View>
  </View>
);

export const showUploadExtraSheet = (): void =>
  modalShow(
    {
      modalKey: UPLOAD_EXTRA_SHEET,
      animationType: 'slide',
      contentWrapperStyle: { paddingBottom: 0 },
      label: '更多上传平台',
    },
    <UploadExtraSheet />,
  );

const styles = Theme.createStyle({
  sheet: {
    width: Theme.SCREEN_WIDTH,
    paddingTop: 20,
    paddingBottom: 24 + Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Theme.color_background,
  },
  title: { ...Theme.commonStyles.top_view_title_bold, marginHorizontal: 48, textAlign: 'center' },
  close: { position: 'absolute', top: 10, right: 4, width: 44, height: 44 },
  captionRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: 16 },
  line: { width: 24, height: 1, marginHorizontal: 8, backgroundColor: Theme.color_gray },
  platforms: { flexDirection: 'row', justifyContent: 'space-around', marginTop: 20, paddingHorizontal: 16 },
  platform: { alignItems: 'center' },
  picture: { width: 48, height: 48 },
  name: { marginTop: 8, fontSize: 12, lineHeight: 18, color: Theme.color_base },
});
