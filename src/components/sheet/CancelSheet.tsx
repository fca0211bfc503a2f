import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';

interface Props {
  onClose: () => void;
  children: ReactNode;
}

/** A sheet of choices without a title, and "取消" below them. */
export const CancelSheet = ({ onClose, children }: Props) => (
  <View style={styles.sheet}>
    <ScrollView bounces={false} style={styles.choices}>
      {children}
    </ScrollView>
    <PressArea onPress={() => onClose()} style={styles.cancel}>
      <Text style={Theme.commonStyles.top_view_title}>取消</Text>
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  sheet: {
    width: Theme.SCREEN_WIDTH,
    paddingTop: 8,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Theme.color_background,
  },
  choices: { flexGrow: 0, maxHeight: Theme.SCREEN_HEIGHT - 120 },
  cancel: { ...Theme.borderStyle.border_shallow_top, height: 52, alignItems: 'center', justifyContent: 'center' },
});
