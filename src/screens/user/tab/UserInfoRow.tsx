import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { EShopContentTab } from '@/framework/config/enums/goods';
import { Navigator } from '@/framework/navigation/Navigator';
import { filterHtmlText } from '@/utils/common/filterHtmlText';
import { isStall, processInfo, type RoleRecord } from '../info/processInfo';
import { RoleLine } from '../role/RoleLine';
import { RolePicture } from '../role/RolePicture';

interface Props {
  record?: RoleRecord;
  /** For the user's own list of roles, or a guest's login. */
  onPress: () => unknown;
}

/** The current role: the user or one of their stalls. */
export const UserInfoRow = ({ record, onPress }: Props) => {
  const info = processInfo(record);
  const stall = record && isStall(record) ? record.sid : undefined;
  const openStall = (): void =>
    Navigator.to('ROUTES_SHOP_DETAIL', { id: stall ?? 0, channel: 1, contentTab: EShopContentTab.GOOD });
  return (
    <View style={styles.row}>
      {Boolean(stall) && (
        <PressArea aria-label="我的店铺首页" onPress={openStall}>
          <RolePicture info={info} />
        </PressArea>
      )}
      <PressArea onPress={onPress} style={styles.role}>
        {!stall && <RolePicture info={info} />}
        <View style={styles.words}>
          <View style={styles.title}>
            <Text numberOfLines={Theme.nameLines} style={styles.name}>
              {filterHtmlText(info.name)}
            </Text>
            <ZIcon type={GLYPHS.down} size={14} color={Theme.color_theme_darker} marginLeft={6} />
          </View>
          <RoleLine record={record} />
        </View>
      </PressArea>
    </View>
  );
};

const styles = Theme.createStyle({
  row: { flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center', paddingLeft: Theme.halfIfEnlarged(16) },
  role: { flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1, marginLeft: Theme.halfIfEnlarged(12) },
  title: { flexDirection: 'row', alignItems: 'center' },
  name: {
    flexShrink: 1,
    ...Theme.barNameSize(18, 24),
    fontWeight: '700',
    color: Theme.color_theme_darker,
  },
});
