import type { ReactNode, Ref } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '../../../components/form/PressArea';
import { menuHeader } from '../../../components/header/menuHeader';
import { GLYPHS } from '../../../components/icon/GLYPHS';
import { ZIcon } from '../../../components/icon/ZIcon';
import { Screen } from '../../../components/page/Screen';
import * as Theme from '../../../components/theme/Theme';

interface Props {
  title: string;
  /** Leads to the bills of the other service. */
  onSwitch: () => void;
  /** Hears where the switch is. */
  switchRef?: Ref<View>;
  children: ReactNode;
}

export const BillFrame = ({ title, onSwitch, switchRef, children }: Props) => (
  <Screen
    headerTitle={title}
    headerProps={{
      titleExtra: (
        <View ref={switchRef} style={styles.switch}>
          <PressArea hitSlop={10} onPress={onSwitch} style={styles.tag}>
            <ZIcon type={GLYPHS.switchSite} size={11} color={Theme.color_base} />
            <Text style={styles.text}> 切换</Text>
          </PressArea>
        </View>
      ),
      ...menuHeader,
    }}
  >
    {children}
  </Screen>
);

const styles = Theme.createStyle({
  switch: { marginLeft: 8 },
  tag: {
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.alpha(Theme.color_default_font, 0.45),
  },
  text: { fontSize: 12, lineHeight: 16, color: Theme.color_base },
});
