import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { CREATE_SHOP_TYPE } from '@/framework/config/enums/goods';
import { filterHtmlText } from '@/utils/common/filterHtmlText';
import { processInfo, type RoleRecord } from '../info/processInfo';
import { RoleLine } from './RoleLine';
import { RolePicture } from './RolePicture';

interface Props {
  data: RoleRecord;
  isSelected: boolean;
  onPress: () => unknown;
}

const Audit = ({ isChecking }: { isChecking: boolean }) => {
  const color = isChecking ? Theme.color_system_btn : Theme.color_hightlight;
  return (
    <View style={[styles.audit, { borderColor: color }]}>
      <Text style={[styles.auditText, { color }]}>{isChecking ? '审核中' : '审核不通过'}</Text>
    </View>
  );
};

/** A role that the user can act in. */
export const UserRoleRow = ({ data, isSelected, onPress }: Props) => {
  const info = processInfo(data);
  const { success, checking } = CREATE_SHOP_TYPE;
  const audit = info.type === 'shop' ? (info.valid_type ?? success) : success;
  return (
    <PressArea role="radio" aria-checked={isSelected} onPress={onPress} style={styles.row}>
      <View style={[styles.role, audit !== success && styles.closed]}>
        <RolePicture info={info} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={[styles.name, isSelected && styles.chosen]}>
            {filterHtmlText(info.name)}
          </Text>
          <RoleLine record={data} isActive={isSelected} />
        </View>
      </View>
      {audit !== success && <Audit isChecking={audit === checking} />}
      {audit === success && isSelected && <ZIcon type={GLYPHS.tick} size={18} color={Theme.color_hightlight} />}
    </PressArea>
  );
};

const styles = Theme.createStyle({
  row: { height: 84, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  role: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  closed: { opacity: 0.64 },
  words: { flex: 1, marginHorizontal: 12 },
  name: { ...Theme.commonStyles.top_view_title_bold },
  chosen: { color: Theme.color_hightlight },
  audit: { height: 22, justifyContent: 'center', paddingHorizontal: 7, borderWidth: 1, borderRadius: 4 },
  auditText: { fontSize: 12, lineHeight: 16 },
});
