import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { SortArrows } from '@/components/icon/SortArrows';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { PanelType, type FilterMap, type FilterPanel } from '../FilterPanel';
import { isPanelSelect, selectedIn } from '../state/filterMap';
import { isEqual } from '../state/items';
import { barColours, type DropDownMenuTheme } from './barTheme';

interface Props {
  mainPanel: FilterPanel;
  name: string;
  theme: DropDownMenuTheme;
  isExpand: boolean;
  filters: FilterMap;
  onPress: () => void;
}

/** Which of the two orders of a switch is chosen. */
const chosenDirection = (
  { items }: FilterPanel,
  [chosen]: ReturnType<typeof selectedIn>,
): 'up' | 'down' | undefined => {
  const second = typeof items === 'function' ? undefined : items[1];
  if (!chosen) return undefined;
  return second && isEqual(chosen, second) ? 'down' : 'up';
};

/** One of the filters that stand in the bar itself. */
export const MainPanelButton = ({ mainPanel, name, theme, isExpand, filters, onPress }: Props) => {
  const { type = PanelType.Dropdown, panelName = '' } = mainPanel;
  const isChosen = isPanelSelect(filters, mainPanel);
  const { rest, chosen, opened, tab } = barColours[theme];
  const color = isExpand ? opened : isChosen ? chosen : rest;
  const isDropdown = type === PanelType.Dropdown;
  return (
    <PressArea
      role={isDropdown ? 'button' : 'checkbox'}
      aria-expanded={isDropdown ? isExpand : undefined}
      aria-checked={isDropdown ? undefined : isChosen}
      onPress={onPress}
      style={[styles.button, isExpand && [styles.opened, { backgroundColor: tab }]]}
    >
      {type === PanelType.Check && isChosen && <ZIcon type={GLYPHS.tick} size={11} color={color} style={styles.tick} />}
      <Text numberOfLines={1} style={[styles.name, { color }, (isExpand || isChosen) && styles.lit]}>
        {isDropdown || type === PanelType.Check ? name : panelName}
      </Text>
      {isDropdown && (
        <ZIcon type={GLYPHS.sortDown} size={9} color={color} style={[styles.arrow, isExpand && styles.turned]} />
      )}
      {type === PanelType.Switch && (
        <SortArrows
          activeDirection={chosenDirection(mainPanel, selectedIn(filters, mainPanel))}
          activeColor={color}
          color={rest}
        />
      )}
    </PressArea>
  );
};

const styles = Theme.createStyle({
  // Long names take the room that short ones leave.
  button: {
    flexGrow: 1,
    flexShrink: Theme.isEnlarged ? 0 : 1,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
  },
  opened: { borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  name: { flexShrink: 1, fontSize: 13, lineHeight: 18 },
  lit: { fontWeight: Theme.text_weight_medium },
  tick: { marginRight: 3 },
  arrow: { marginLeft: 3 },
  turned: { transform: [{ rotate: '180deg' }] },
});
