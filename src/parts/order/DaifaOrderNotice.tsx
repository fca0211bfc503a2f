import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

interface Props {
  content?: string;
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** A notice for buyers on the order pages. */
export const DaifaOrderNotice = ({ content = '', wrapperStyle }: Props) => (
  <View style={[styles.box, wrapperStyle]}>
    <ZIcon type={GLYPHS.announcement} size={16} color={Theme.color_tips} style={styles.icon} />
    <Text style={styles.text}>{content}</Text>
  </View>
);

const styles = Theme.createStyle({
  box: { flexDirection: 'row', paddingHorizontal: 16, paddingVertical: 10, backgroundColor: Theme.color_tip_bg },
  icon: { lineHeight: 18 },
  text: { flex: 1, marginLeft: 8, fontSize: 12, lineHeight: 18, color: Theme.color_tips },
});
