import { ScrollView, Text } from 'react-native';
import { openSheet } from '@/components/overlay/openSheet';
import { SheetFrame } from '@/components/sheet/SheetFrame';
import * as Theme from '@/components/theme/Theme';

/** Shows the full notice of a stall or a factory. */
export const showNotice = (title: string, text: string): Promise<void> =>
  openSheet({ maskClosable: true, label: title }, (close) => (
    <SheetFrame title={title} onClose={close}>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.scroll}>
        <Text selectable style={styles.text}>
          {text}
        </Text>
      </ScrollView>
    </SheetFrame>
  ));

const styles = Theme.createStyle({
  scroll: { minHeight: 260, maxHeight: Theme.SCREEN_HEIGHT * 0.7 },
  text: { ...Theme.commonStyles.font_base, lineHeight: 22, paddingHorizontal: 16, paddingBottom: 16 },
});
