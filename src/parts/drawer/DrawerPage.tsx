import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';

interface Props {
  /** The choices, from top to bottom. */
  children: ReactNode;
  /** Stays visible below: mostly a `DrawerFoot`. */
  foot: ReactNode;
}

/** The content of a side drawer. */
export const DrawerPage = ({ children, foot }: Props) => (
  <View style={styles.page}>
    <ScrollView automaticallyAdjustKeyboardInsets style={styles.content}>
      {children}
    </ScrollView>
    {foot}
  </View>
);

const styles = Theme.createStyle({
  page: { flex: 1, paddingTop: Theme.TOP_OFFSET, backgroundColor: Theme.color_background_gray },
  content: { flex: 1 },
});
