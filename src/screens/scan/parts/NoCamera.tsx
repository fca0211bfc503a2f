import { Text, View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { PlaceholderButton } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';

/** Shown without a camera or the permission to use it. The album at the foot of the screen still works. */
export const NoCamera = ({ onAllow }: { onAllow: () => void }) => (
  <View style={styles.box}>
    <ZIcon type={GLYPHS.camera} size={44} color={Theme.color_background} />
    <Text style={styles.title}>相机无法使用</Text>
    <Text style={styles.words}>允许使用相机后即可扫码{'\n'}也可以从相册选择二维码图片</Text>
    <PlaceholderButton onPress={onAllow}>开启相机</PlaceholderButton>
  </View>
);

const styles = Theme.createStyle({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  title: { ...Theme.commonStyles.font_header_title, marginTop: 16 },
  words: { ...Theme.commonStyles.white_text, marginVertical: 8, textAlign: 'center' },
});
