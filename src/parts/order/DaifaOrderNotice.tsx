import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { GLYPHS } from '../../components/icon/GLYPHS';
import { ZIcon } from '../../components/icon/ZIcon';
import * as Theme from '../../components/theme/Theme';

/** What buyers should know before they order. */
export const DaifaOrderNotice = ({
  content = '',
  wrapperStyle,
}: {
  content?: string;
  wrapperStyle?: StyleProp<ViewStyle>;
}) => (
  <View style={[styles.box, wrapperStyle]}>
    <ZIcon type={GLYPHS.notice} size={14} color={Theme.color_tips} style={styles.icon} />
    <Text style={styles.text}>{content}</Text>
  </View>
);

const styles = Theme.createStyle({
  box: { flexDirection: 'row', padding: 12, borderRadius: 12, backgroundColor: Theme.color_tip_bg },
  icon: { marginTop: 2, marginRight: 8 },
  text: { flex: 1, fontSize: 12, lineHeight: 18, color: Theme.color_tips },
});
