import type { ReactNode } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';

interface Props {
  title: string;
  onClose: () => void;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A sheet with a title and a close button on the right. */
export const SheetFrame = ({ title, onClose, children, style }: Props) => (
  <View style={[styles.sheet, style]}>
    <View style={styles.head}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <ZIcon
        type={GLYPHS.close}
        label="关闭"
        size={16}
        color={Theme.color_base_}
        onPress={() => onClose()}
        wrapperStyle={styles.close}
      />
    </View>
    {children}
  </View>
);

const styles = Theme.createStyle({
  sheet: {
    width: Theme.SCREEN_WIDTH,
    maxHeight: 0.9 * Theme.SCREEN_HEIGHT,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Theme.color_background,
  },
  head: { height: 52, alignItems: 'center', justifyContent: 'center' },
  title: { ...Theme.commonStyles.top_view_title_bold, ...Theme.barNameSize(16, 22) },
  close: { position: 'absolute', top: 0, right: 0, height: 52, paddingHorizontal: 18 },
});
