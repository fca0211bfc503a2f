import { View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ExtraButton } from '@/components/header/ExtraButton';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';

export const HeaderButtons = () => (
  <View style={styles.buttons}>
    <PressArea
      aria-label="设置"
      hitSlop={4}
      onPress={() => Navigator.to('ROUTES_USER_SETTING_PAGE')}
      style={styles.settings}
    >
      <ZIcon type={GLYPHS.menuSettings} size={22} color={Theme.color_base_} />
    </PressArea>
    <ExtraButton type="more" iconColor={Theme.color_base_} />
  </View>
);

const styles = Theme.createStyle({
  buttons: { flexDirection: 'row', alignItems: 'center' },
  settings: { padding: Theme.halfIfEnlarged(10) },
});
