import { Image, Linking, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import bg_red_pill from '@/components/vosk-img/bg_red_pill.png';
import { settings } from '@/framework/config/settings';
import { siteAddress } from '@/utils/links/platformSites';

const join = async (): Promise<void> => {
  try {
    await Linking.openURL(settings.factoryForm || `${siteAddress('webHost')}/factory-form`);
  } catch (error) {
    console.log('工厂入驻未打开', error);
    Toast.fail('打开失败');
  }
};

/** Invites factories to join. */
export const FactoryTipBar = () => (
  <View style={styles.bar}>
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
      百万垂直用户商家，各类服装订单等你接！
    </Text>
    <PressArea hitSlop={8} onPress={join} style={styles.button}>
      <Image source={bg_red_pill} style={styles.ground} />
      <Text style={styles.buttonText}>自助入驻</Text>
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  bar: {
    height: 42,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    backgroundColor: Theme.companions.selected_fill,
  },
  text: { flex: 1, fontSize: 13, lineHeight: 18, color: Theme.color_hightlight },
  button: {
    width: 72,
    height: 26,
    marginLeft: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    overflow: 'hidden',
  },
  ground: { position: 'absolute', top: 0, left: 0, width: 72, height: 26 },
  buttonText: { fontSize: 12, fontWeight: Theme.text_weight_medium, color: Theme.color_background },
});
