import { ScrollView, Text, View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { openSheet } from '@/components/overlay/openSheet';
import * as Theme from '@/components/theme/Theme';
import type { ServiceItem } from '../GoodsPage';

const ServiceSheet = ({ services, close }: { services: readonly ServiceItem[]; close: () => void }) => (
  <View style={styles.sheet}>
    <View style={styles.head}>
      <Text style={Theme.commonStyles.font_button_text}>服务说明</Text>
      <ZIcon
        type={GLYPHS.closeCard}
        size={14}
        color={Theme.color_secondary}
        label="关闭"
        onPress={close}
        wrapperStyle={styles.close}
      />
    </View>
    <ScrollView style={styles.list}>
      {services.map(({ title, desc }, index) => (
        <View key={`${index}${title}`} style={styles.service}>
          <ZIcon type={GLYPHS.boxTicked} size={16} color={Theme.color_hightlight} />
          <View style={styles.words}>
            <Text style={Theme.commonStyles.list_title_darker}>{title}</Text>
            {Boolean(desc) && <Text style={styles.desc}>{desc}</Text>}
          </View>
        </View>
      ))}
    </ScrollView>
  </View>
);

export const showServices = (services: readonly ServiceItem[]): void =>
  void openSheet({ modalKey: 'MODAL_KEY_SHOP_SERVICE_DETAIL', label: '服务说明' }, (close) => (
    <ServiceSheet services={services} close={close} />
  ));

const styles = Theme.createStyle({
  sheet: {
    width: Theme.SCREEN_WIDTH,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: Theme.color_background,
  },
  head: { height: 52, alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: 4, top: 4, width: 44, height: 44 },
  list: { maxHeight: Theme.SCREEN_HEIGHT * 0.65, flexGrow: 0, paddingHorizontal: 16 },
  service: { flexDirection: 'row', paddingBottom: 20 },
  words: { flex: 1, marginLeft: 8 },
  desc: { ...Theme.commonStyles.info_text, marginTop: 4, lineHeight: 20 },
});
