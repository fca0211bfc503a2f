import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { Address } from '@/framework/api/records/address';
import { formatMobile } from '@/utils/common/formatMobile';
import { LocationIcon } from './LocationIcon';

interface Props extends Pick<Address, 'name' | 'mobile' | 'provinceCityDistrict' | 'address'> {
  onPress: () => void;
}

/** The receiver. */
export const RecieverItem = ({ name, mobile, provinceCityDistrict, address, onPress }: Props) => {
  const phone = formatMobile(mobile);
  const fullAddress = [provinceCityDistrict, address].filter(Boolean).join('  ');
  return (
    <PressArea
      aria-label={`${['收货人', name, phone, fullAddress].filter(Boolean).join(' ')}，更换地址`}
      onPress={onPress}
      style={styles.row}
    >
      <LocationIcon />
      <View style={styles.texts}>
        <View style={styles.person}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text style={styles.mobile}>{phone}</Text>
        </View>
        <Text numberOfLines={2} style={styles.place}>
          {fullAddress}
        </Text>
      </View>
      <ZIcon type={GLYPHS.right} size={12} color={Theme.color_default_font} />
    </PressArea>
  );
};

const styles = Theme.createStyle({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 82, paddingHorizontal: 12, paddingVertical: 10 },
  texts: { flex: 1, marginHorizontal: 10 },
  // A long number goes below its person rather than being cut.
  person: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10 },
  name: { maxWidth: '100%', fontSize: 16, lineHeight: 24, fontWeight: '600', color: Theme.color_theme_darker },
  mobile: { fontSize: 15, lineHeight: 24, color: Theme.color_secondary },
  place: { marginTop: 2, fontSize: 13, lineHeight: 18, color: Theme.color_base },
});
