import { Text, View } from 'react-native';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import { useAnnouncement } from '@/platform/announce';
import * as Theme from '../theme/Theme';

/** A notice directly below the page's header. */
export const ErrorTip = ({ msg }: { msg?: string }) => {
  useAnnouncement(msg);
  return (
    <View role="alert" style={styles.strip}>
      <ZIcon type={GLYPHS.info} size={16} color={Theme.color_tips} />
      <Text numberOfLines={1} style={[Theme.commonStyles.font_base, styles.text]}>
        {msg}
      </Text>
    </View>
  );
};

const styles = Theme.createStyle({
  strip: {
    position: 'absolute',
    top: Theme.TOP_OFFSET + 44,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    paddingLeft: 16,
    backgroundColor: Theme.color_tip_bg,
  },
  text: { flex: 1, paddingLeft: Theme.h_spacing_sm, paddingRight: 16, color: Theme.color_tips },
});
