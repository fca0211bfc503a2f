import { Text, View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { Receiver } from '@/framework/api/records/address';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { AddressItem } from './AddressItem';

/** Addresses that were used for one order each. */
export const TempHistory = ({ onUse }: { onUse: (address: Receiver) => void }) => {
  const addresses = useStored(STATEKEYS.TEMP_USER_TEMP_ADDRESSES) ?? [];
  if (addresses.length === 0) return null;
  return (
    <View>
      <View style={styles.head}>
        <ZIcon type={GLYPHS.clock} size={16} color={Theme.color_base} />
        <Text style={styles.title}>历史记录 </Text>
        <Text style={Theme.commonStyles.font_tip_sm}>近6个,点击可以直接使用</Text>
      </View>
      {addresses.map((address, index) => (
        <AddressItem key={index} address={address} onPress={() => onUse(address)} />
      ))}
    </View>
  );
};

const styles = Theme.createStyle({
  head: { height: 44, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  title: { ...Theme.commonStyles.desc_title_bold, marginLeft: 6 },
});
