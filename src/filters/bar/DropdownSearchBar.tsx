import { useState, type RefObject } from 'react';
import { Animated, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { TextInput } from '@/components/form/TextInput';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { FilterMap } from '../FilterPanel';
import { select, selectedIn } from '../state/filterMap';
import { barColours, DropDownMenuTheme } from './barTheme';
import { BelowBar } from './BelowBar';

export interface SearchBarConfig {
  /** While nothing is searched for. */
  placeholder: string;
  /** While somebody types. */
  maxPlaceholder: string;
  /** The key of the keyword among the choices, and the parameter that it becomes. */
  searchPanelKey: string;
  searchFilterType: string;
  style?: StyleProp<ViewStyle>;
  onBlur?: () => void;
}

interface Props extends SearchBarConfig {
  bar: RefObject<View | null>;
  theme: DropDownMenuTheme;
  filters: FilterMap;
  onFocus: () => void;
  onSelectChanged: (filters: FilterMap) => void;
}

const DURATION = 500;

const collapsedWidth = (theme: DropDownMenuTheme): number =>
  theme === DropDownMenuTheme.flagship ? 98 : Theme.SCREEN_WIDTH / 3 - 18;

/** Stands at the end of the bar and widens over all of it when pressed. The text is applied when the field is left. */
export const DropdownSearchBar = (props: Props) => {
  const { bar, theme, filters, placeholder, maxPlaceholder, searchPanelKey, searchFilterType, style } = props;
  const inForce = String(selectedIn(filters, { key: searchPanelKey })[0]?.values[0]?.value ?? '');
  const [typed, setTyped] = useState<string>();
  const [width] = useState(() => new Animated.Value(collapsedWidth(theme)));
  const isActive = typed !== undefined;

  const stretch = (toValue: number): void =>
    Animated.timing(width, { toValue, duration: DURATION, useNativeDriver: false }).start();
  const open = (): void => {
    setTyped(inForce);
    stretch(Theme.SCREEN_WIDTH);
    props.onFocus();
  };
  const search = (): void => {
    if (typed === undefined) return;
    setTyped(undefined);
    stretch(collapsedWidth(theme));
    const value = typed.trim();
    const keywords = value ? [{ name: 'search', values: [{ type: searchFilterType, value }] }] : [];
    props.onSelectChanged(select(filters, { key: searchPanelKey, items: [] }, keywords));
  };

  const colours = barColours[isActive ? DropDownMenuTheme.default : theme];
  const color = inForce && theme === DropDownMenuTheme.default ? Theme.color_hightlight : colours.searchText;
  return (
    <Animated.View style={[styles.place, { width }]}>
      <View style={[styles.box, { backgroundColor: colours.searchBox }, style]}>
        {isActive ? (
          <TextInput
            autoFocus
            autoCapitalize="none"
            autoCorrect={false}
            clearButtonMode="while-editing"
            enterKeyHint="search"
            placeholder={maxPlaceholder}
            value={typed}
            onChangeText={setTyped}
            onSubmitEditing={search}
            onBlur={props.onBlur}
            style={styles.field}
          />
        ) : (
          <PressArea
            aria-label={inForce ? `搜索，${inForce}` : '搜索'}
            hitSlop={{ top: 7, bottom: 7 }}
            onPress={open}
            style={styles.closed}
          >
            <ZIcon type={GLYPHS.search} size={14} color={color} />
            <Text numberOfLines={1} style={[styles.text, { color }]}>
              {inForce || placeholder}
            </Text>
          </PressArea>
        )}
      </View>
      {isActive && <BelowBar bar={bar} onClose={search} />}
    </Animated.View>
  );
};

const styles = Theme.createStyle({
  place: { position: 'absolute', top: 5, right: 0, height: 30, justifyContent: 'center', paddingHorizontal: 6 },
  box: { height: 26, borderRadius: 13 },
  closed: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  text: { flexShrink: 1, marginLeft: 4, fontSize: 13, lineHeight: 18 },
  field: { flex: 1, height: 26, paddingHorizontal: 12, fontSize: 13, color: Theme.color_theme_darker },
});
