import { ScrollView, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import icon_upload_more from '@/components/vosk-img/icon_upload_more.png';
import type { UploadUrlEntry } from '@/framework/api/records/shareLog';
import { ShareEntry } from '../share/ShareEntry';
import { shareMarks } from '../share/socialTargets';
import type { UploadSocial } from './shareFromUpload';

interface Props {
  uploadUrls: readonly UploadUrlEntry[];
  /** The stall hasn't taken the pictures itself. */
  isWarned: boolean;
  onSelect: (entry: UploadUrlEntry) => unknown;
  onShare: (target: UploadSocial) => unknown;
  onSettings: () => void;
  onMore: () => void;
}

/** The targets for uploading a goods: the user's shops, and social apps. */
export const PlatformPage = ({ uploadUrls, isWarned, onSelect, onShare, onSettings, onMore }: Props) => (
  <ScrollView bounces={false} style={styles.page} contentContainerStyle={styles.content}>
    <View style={styles.head}>
      <Text role="heading" style={styles.heading}>
        到电商平台
      </Text>
      <PressArea onPress={onSettings} style={styles.settings}>
        <Text style={Theme.commonStyles.font_tip_sm}>修改设置</Text>
        <ZIcon type={GLYPHS.right} size={12} color={Theme.color_secondary} />
      </PressArea>
    </View>
    <View style={styles.entries}>
      {uploadUrls.map((entry) => (
        <View key={`${entry.channel} ${entry.title}`} style={styles.cell}>
          <ShareEntry title={entry.title} mark={{ image: { uri: entry.icon_url } }} onPress={() => onSelect(entry)} />
        </View>
      ))}
      <View style={styles.cell}>
        <ShareEntry title="更多" mark={{ image: icon_upload_more }} onPress={onMore} />
      </View>
    </View>
    {isWarned && <Text style={styles.warning}>「非实拍商品」请谨慎上款</Text>}
    <View style={styles.head}>
      <Text role="heading" style={styles.heading}>
        到社交渠道
      </Text>
    </View>
    <View style={styles.entries}>
      <View style={styles.cell}>
        <ShareEntry title="微信好友" mark={shareMarks.wechat} onPress={() => onShare('upload_wechat')} />
      </View>
      <View style={styles.cell}>
        <ShareEntry title="QQ好友" mark={shareMarks.qq} onPress={() => onShare('upload_qq')} />
      </View>
    </View>
  </ScrollView>
);

const styles = Theme.createStyle({
  page: { flex: 1 },
  content: { paddingBottom: 8 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 48, paddingLeft: 16 },
  heading: Theme.commonStyles.top_view_title_bold,
  settings: { flexDirection: 'row', alignItems: 'center', height: 48, paddingHorizontal: Theme.halfIfEnlarged(16) },
  entries: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 8 },
  cell: { width: '20%', minWidth: 56, alignItems: 'center', paddingVertical: 8 },
  warning: {
    marginTop: 4,
    paddingVertical: 6,
    paddingHorizontal: 16,
    fontSize: 12,
    lineHeight: 18,
    color: Theme.color_theme_orange,
    backgroundColor: Theme.color_tip_bg,
  },
});
