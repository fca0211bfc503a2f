import { Image, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import icon_aftersale from '@/components/vosk-img/icon_aftersale.png';
import icon_myorders from '@/components/vosk-img/icon_myorders.png';
import { routeToAftersale, routeToMyOrder } from './openMessages';

const TOP_MENUS = [
  { name: '我的订单', picture: icon_myorders, open: routeToMyOrder },
  { name: '自助售后', picture: icon_aftersale, open: routeToAftersale },
];

/** Shortcuts above the messages. */
export const TopMenus = () => (
  <View style={styles.menus}>
    {TOP_MENUS.map(({ name, picture, open }) => (
      <PressArea key={name} onPress={open} style={styles.menu}>
        <Image source={picture} style={styles.picture} />
        <Text style={styles.name}>{name}</Text>
      </PressArea>
    ))}
  </View>
);

const styles = Theme.createStyle({
  menus: {
    height: 114,
    marginBottom: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    backgroundColor: Theme.color_background,
  },
  menu: { alignItems: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  picture: { width: 40, height: 40 },
  name: {
    marginTop: 6,
    fontSize: 13,
    lineHeight: 20,
    fontWeight: Theme.text_weight_medium,
    color: Theme.color_theme_darker,
  },
});
