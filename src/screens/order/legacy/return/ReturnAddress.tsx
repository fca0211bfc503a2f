import { Text, View } from 'react-native';
import { Button } from '../../../../components/form/Button';
import { GLYPHS } from '../../../../components/icon/GLYPHS';
import { ZIcon } from '../../../../components/icon/ZIcon';
import * as Theme from '../../../../components/theme/Theme';
import type { LegacyTeamDetail } from '../../../../framework/api/records/legacyOrder';
import { copyText } from '../../../../utils/common/copyText';
import { WideCard } from '../parts/WideCard';

/** Where goods of an older order are sent back to. */
export const ReturnAddress = ({ team }: { team: LegacyTeamDetail }) => {
  const { refund_address_contacts: name, refund_address_phone: phone } = team;
  const address = [team.province_city_district, team.return_address].filter(Boolean).join(' ');
  return (
    <WideCard>
      <View style={styles.head}>
        <Text role="heading" style={Theme.commonStyles.font_base}>
          退货地址
        </Text>
        <Button onPress={() => copyText(`${[name, phone].join('')} ${address}`, '已复制到剪贴板')}>复制</Button>
      </View>
      <View style={styles.place}>
        <ZIcon type={GLYPHS.address} size={20} color={Theme.color_theme} marginRight={16} />
        <View style={styles.words}>
          <View style={styles.person}>
            <Text style={styles.name}>{name}</Text>
            <Text style={styles.name}>{phone}</Text>
          </View>
          <Text style={Theme.commonStyles.font_brief}>{address}</Text>
        </View>
      </View>
    </WideCard>
  );
};

const styles = Theme.createStyle({
  head: {
    ...Theme.borderStyle.border_bottom_shallow,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  place: { minHeight: 82, paddingVertical: 12, flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1 },
  person: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, marginBottom: 8 },
  name: { fontSize: 18, lineHeight: 24, color: Theme.color_base_ },
});
