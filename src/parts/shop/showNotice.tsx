import { ScrollView, Text, View } from 'react-native';
import { GLYPHS } from '../../components/icon/GLYPHS';
import { ZIcon } from '../../components/icon/ZIcon';
import { openSheet } from '../../components/overlay/openSheet';
import * as Theme from '../../components/theme/Theme';

/** The whole notice of a stall or a factory. */
export const showNotice = (title: string, text: string): Promise<void> =>
  openSheet({ maskClosable: true, label: title }, (close) => (
    <View style={styles.sheet}>
      <View style={styles.head}>
        <Text style={Theme.commonStyles.top_view_title_bold}>{title}</Text>
        <ZIcon
          type={GLYPHS.close}
          label="关闭"
          size={16}
          color={Theme.color_base_}
          onPress={() => close()}
          wrapperStyle={styles.close}
        />
      </View>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.scroll}>
        <Text selectable style={styles.text}>
          {text}
        </Text>
      </ScrollView>
    </View>
  ));

const styles = Theme.createStyle({
  sheet: {
    width: Theme.SCREEN_WIDTH,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Theme.color_background,
  },
  head: { height: 52, alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', top: 0, right: 0, padding: 18 },
  scroll: { minHeight: 260, maxHeight: Theme.SCREEN_HEIGHT * 0.7 },
  text: { ...Theme.commonStyles.font_base, lineHeight: 22, paddingHorizontal: 16, paddingBottom: 16 },
});
