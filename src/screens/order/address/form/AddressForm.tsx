import { Keyboard, Text, TextInput, View } from 'react-native';
import { plainField } from '@/components/form/plainField';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { namesOf } from '../region/AreaSelection';
import { showAreaSelect } from '../region/showAreaSelect';
import type { AddressFormData } from './AddressFormData';
import { fieldStyles } from './FieldRow';
import { PersonFields } from './PersonFields';

interface Props {
  form: AddressFormData;
  onChange: (change: Partial<AddressFormData>) => void;
}

/** Who gets the parcel, and where. */
export const AddressForm = ({ form, onChange }: Props) => {
  const { provinceCityDistrict, areas, address } = form;
  const selectArea = (): void => {
    Keyboard.dismiss();
    showAreaSelect(areas, (chosen) => onChange({ areas: chosen, provinceCityDistrict: namesOf(chosen) }));
  };
  return (
    <View>
      <PersonFields role="收货人" person={form} onChange={onChange} />
      <View style={styles.place}>
        <PressArea
          aria-label={`所在地区 ${provinceCityDistrict || '请选择'}`}
          onPress={selectArea}
          style={fieldStyles.row}
        >
          <Text style={fieldStyles.title}>所在地区:</Text>
          <Text numberOfLines={2} style={[styles.text, styles.region, !provinceCityDistrict && styles.empty]}>
            {provinceCityDistrict || '请选择'}
          </Text>
          <ZIcon type={GLYPHS.right} size={14} color={Theme.color_default_font} style={styles.arrow} />
        </PressArea>
        <TextInput
          aria-label="详细地址"
          placeholder="请填写详情地址"
          placeholderTextColor={Theme.color_default_font}
          underlineColorAndroid="transparent"
          multiline
          // An iPhone scrolls the page to a field only if the field doesn't scroll itself.
          scrollEnabled={false}
          maxLength={200}
          value={address}
          onChangeText={(text) => onChange({ address: text })}
          style={[styles.text, styles.address]}
        />
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  place: { paddingLeft: 16, backgroundColor: Theme.color_background },
  text: { fontSize: 15, lineHeight: 22, color: Theme.color_theme_darker },
  // The district stands at the end: on narrow phones it needs a second line.
  region: { flex: 1, lineHeight: 20 },
  empty: { color: Theme.color_default_font },
  arrow: { paddingHorizontal: 16 },
  address: {
    ...plainField,
    minHeight: 104,
    paddingTop: 16,
    paddingRight: 16,
    paddingBottom: 12,
    textAlignVertical: 'top',
  },
});
