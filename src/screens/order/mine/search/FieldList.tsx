import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Backdrop } from '@/components/overlay/Backdrop';
import * as Theme from '@/components/theme/Theme';
import { searchFields, type OrderSearchField } from './searchFields';

interface Props {
  chosen: OrderSearchField;
  onChoose: (field: OrderSearchField) => void;
  onClose: () => void;
}

/** The fields that orders can be found by. A press outside closes the list. */
export const FieldList = ({ chosen, onChoose, onClose }: Props) => (
  <View style={Theme.absoluteFillObject}>
    <Backdrop onPress={onClose} style={Theme.absoluteFillObject} />
    <View role="radiogroup" style={styles.list}>
      {searchFields.map((field) => {
        const isChosen = field === chosen;
        return (
          <PressArea
            key={field.code}
            keepsFocus
            role="radio"
            aria-checked={isChosen}
            onPress={() => onChoose(field)}
            style={styles.row}
          >
            <Text style={[Theme.commonStyles.font_base, isChosen && styles.chosen]}>{field.label}</Text>
            {isChosen && <ZIcon type={GLYPHS.tick} size={14} color={Theme.color_theme} />}
          </PressArea>
        );
      })}
    </View>
  </View>
);

const styles = Theme.createStyle({
  list: {
    position: 'absolute',
    top: Theme.TOP_OFFSET + 40,
    left: 12,
    width: 156,
    borderRadius: 8,
    backgroundColor: Theme.color_background,
    ...Theme.depth.overlay,
  },
  row: {
    height: 44,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  chosen: { fontWeight: '600', color: Theme.color_theme },
});
