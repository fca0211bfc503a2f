import { Image, Text, View } from 'react-native';
import { ShopFlagStatus } from '@/components/shop/ShopFlagStatus';
import * as Theme from '@/components/theme/Theme';
import { ESiteMap } from '@/framework/config/enums/sites';
import { stallLocation } from '@/parts/shop/stallLocation';
import { getIdentityAuthIcon } from '../info/getIdentityAuthIcon';
import { identityText, isStall, processInfo, type RoleRecord } from '../info/processInfo';

interface Props {
  record?: RoleRecord;
  isActive?: boolean;
}

/** The line below the name of a role: a stall's badges and location, or a buyer's kind of shop. */
export const RoleLine = ({ record, isActive }: Props) => {
  const color = isActive && styles.active;
  if (record && isStall(record)) {
    return (
      <View style={styles.line}>
        <ShopFlagStatus shopCaption={record} showVipSperatorLine={false} />
        <Text numberOfLines={1} ellipsizeMode="tail" style={styles.text}>
          {stallLocation(ESiteMap.get(record.zdid), record)}
        </Text>
      </View>
    );
  }
  const info = processInfo(record);
  const identity = info.type === 'user' ? info.identityAuth : {};
  const badge = getIdentityAuthIcon(identity.type);
  return (
    <View style={styles.line}>
      {badge && <Image source={badge} style={styles.badge} />}
      <Text numberOfLines={1} style={[styles.text, color]}>
        {identityText(identity)}
      </Text>
    </View>
  );
};

const styles = Theme.createStyle({
  line: { flexDirection: 'row', alignItems: 'center', height: 18, marginTop: 4 },
  badge: { width: 16, height: 16, marginRight: 5 },
  text: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: Theme.color_base },
  active: { color: Theme.color_hightlight },
});
