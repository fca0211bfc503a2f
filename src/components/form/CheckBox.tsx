/*
 * Draws a round mark and, in CheckBox, wraps it in a pressable row with an optional label.
 * CheckBox keeps no state: a press goes to onChange, and the new look arrives with the caller's
 * next props. TickMark decides what the circle shows. Style and the remaining view props go to the
 * mark, not to the row.
 */
import {
  Keyboard,
  Text,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';
import { PressArea, type Insets } from './PressArea';

export interface CheckBoxProps extends Omit<ViewProps, 'children' | 'hitSlop' | 'style'> {
  checked?: boolean;
  disabled?: boolean;
  /** Shown in a filled circle instead of the check mark. */
  number?: number | string;
  label?: string;
  /** Some of the items that the box stands for are selected, but not all. */
  showAnySelected?: boolean;
  style?: StyleProp<ViewStyle>;
  hitSlop?: number | Insets;
  onChange?: (event: GestureResponderEvent) => void;
}

const TICK = GLYPHS.tick;
const MINUS = GLYPHS.minus;

type MarkProps = ViewProps & Pick<CheckBoxProps, 'checked' | 'disabled' | 'number' | 'showAnySelected'>;

/** Only the mark, for a row that is itself a check box. */
export const TickMark = ({ checked, disabled, number, showAnySelected, style, ...mark }: MarkProps) => {
  // A number or disabled takes the tick away: a checked, disabled box is a plain grey circle. The
  // number 0 and an empty string count as no number, but the string '0' is shown.
  const isTicked = checked && !disabled && !number;
  return (
    <View
      {...mark}
      style={[
        styles.mark,
        isTicked ? styles.ticked : styles.empty,
        !!number && styles.numbered,
        disabled && styles.disabled,
        style,
      ]}
    >
      {isTicked && <ZIcon type={showAnySelected ? MINUS : TICK} size={12} color={Theme.color_background} />}
      {!!number && <Text style={styles.number}>{number}</Text>}
    </View>
  );
};

/** A round check box. Controlled: the caller updates `checked`. */
export function CheckBox(props: CheckBoxProps) {
  const {
    checked = false,
    disabled = false,
    number,
    label,
    showAnySelected,
    style,
    hitSlop,
    onChange,
    ...rest
  } = props;
  // The spoken name belongs on the element with the checkbox role, so it is taken out before the
  // rest reaches the mark.
  const { 'aria-label': spokenLabel, ...mark } = rest;
  /** Closes the keyboard, which would cover the button that is needed next. */
  const tick = (event: GestureResponderEvent): unknown => {
    // Comes first, so that a field which onChange focuses keeps its keyboard.
    Keyboard.dismiss();
    return onChange?.(event);
  };
  // The mark is 20 wide with margins of 6. The default hitSlop adds 6 at each side and 12 above
  // and below, which makes 44 by 44 without a label. 'mixed' needs checked as well as
  // showAnySelected.
  return (
    <PressArea
      role="checkbox"
      aria-checked={checked && showAnySelected ? 'mixed' : checked}
      aria-label={spokenLabel ?? label}
      disabled={disabled}
      hitSlop={hitSlop ?? { top: 12, bottom: 12, left: 6, right: 6 }}
      onPress={onChange && tick}
      style={styles.row}
    >
      <TickMark {...{ checked, disabled, number, showAnySelected, style }} {...mark} />
      {!!label && <Text style={[styles.label, checked && styles.checkedLabel]}>{label}</Text>}
    </PressArea>
  );
}

/**
 * TickMark applies disabled after numbered, so a disabled circle with a number is grey.
 */
const styles = Theme.createStyle({
  row: { flexDirection: 'row', alignItems: 'center' },
  mark: {
    width: 20,
    height: 20,
    marginHorizontal: 6,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  empty: { borderWidth: 1, borderColor: '#CCCCCC' },
  ticked: { backgroundColor: Theme.color_hightlight },
  numbered: { borderWidth: 0, backgroundColor: '#FF6633' },
  disabled: { borderWidth: 2, borderColor: '#EEEEEE', backgroundColor: '#EEEEEE' },
  number: { fontSize: 16, lineHeight: 20, textAlign: 'center', color: Theme.color_background },
  label: { fontSize: 14, color: '#666666' },
  checkedLabel: { color: Theme.color_theme },
});
