/*
 * Shows a quantity between a minus and a plus button and lets people type it. Buttons and typing
 * both go through changeCount, which sets the state first and then reports the number to the
 * matching callback. Before each render getDerivedStateFromProps compares that state with the
 * count prop, so a proposal that the caller hasn't taken over disappears again. The upper limit is
 * applied while typing, the lower one on blur.
 */
import {
  Text,
  TextInput,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { SafeStateComp } from '../base/SafeStateComp';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import { Toast } from '../overlay/Toast';
import * as Theme from '../theme/Theme';
import { PressArea } from './PressArea';
import { plainField } from './plainField';
import { selectOnFocus } from './selectOnFocus';

export interface PlusMinusExtraProps {
  count?: number | string;
  /** Without limits, both buttons stay active. */
  minCount?: number;
  maxCount?: number;
  disabled?: boolean;
  /** What is counted, for screen readers, which need a name for each of several steppers on a screen. */
  label?: string;
  /** The unit of the count, if it isn't pieces. */
  unit?: string;
  size?: 'small' | 'big';
  style?: StyleProp<ViewStyle>;
  onPlus?: (count: number) => void;
  onMinus?: (count: number) => void;
  onChangeCount?: (count: number) => void;
  onChangeText?: (text: string) => void;
  onSubmitEditing?: (count: number) => void;
  onBlur?: (count: number) => void;
  onFocus?: TextInputProps['onFocus'];
}

/**
 * count is the last valid number and countText what the field shows. They differ only while the
 * field is empty.
 */
interface State {
  count: number;
  countText: string;
}

const BUTTON_SIZES = { small: 19, big: 28 };
const THUMB = 44;
const BUTTONS = {
  minus: { label: '减少', glyph: GLYPHS.minus, end: 'left' },
  plus: { label: '增加', glyph: GLYPHS.plus, end: 'right' },
} as const;

/**
 * Taps on the field and beside the buttons must not reach a surrounding pressable row. In the browser they would arrive
 * there as clicks.
 */
const swallowTaps = {
  // Responders are asked from the innermost view outwards, so the buttons and the field still get
  // their own touches.
  onStartShouldSetResponder: () => true,
  onClick: (event: GestureResponderEvent) => event.stopPropagation(),
};

const accessibleName = (label: string | undefined, what: string): string => (label ? `${label} ${what}` : what);

/**
 * '12.5' gives 12; undefined and '' give 0. NaN must not get through: it doesn't equal itself, so
 * getDerivedStateFromProps would replace the state at each render.
 */
const toCount = (value: number | string | undefined): number => Number.parseInt(String(value), 10) || 0;

const toState = (count: number): State => ({ count, countText: String(count) });

/** The quantity stepper. Controlled: it reports a new count, and shows the one that its caller passes. */
export class PlusMinusExtra extends SafeStateComp<PlusMinusExtraProps, State> {
  /**
   * Runs after setState too. With the prop at 4, plus sets 5: if the caller stores 5, both match
   * and the state stays; if not, it returns to 4. An emptied field stays empty because its count
   * is unchanged.
   */
  static getDerivedStateFromProps(props: PlusMinusExtraProps, state: State): State | null {
    const count = toCount(props.count);
    return count === state.count ? null : toState(count);
  }

  override state: State = toState(toCount(this.props.count));

  private changeCount(count: number, report?: (count: number) => void): void {
    this.setStateSafely(toState(count));
    report?.(count);
  }

  /**
   * Neither checks a limit; renderButton disables the press there.
   */
  private plus = (): void => this.changeCount(this.state.count + 1, this.props.onPlus);
  private minus = (): void => this.changeCount(this.state.count - 1, this.props.onMinus);

  private changeText = (text: string): void => {
    const { maxCount, unit = '件', onChangeCount, onChangeText } = this.props;
    onChangeText?.(text);
    // Keeps count, so that leaving the field can bring the number back.
    if (text === '') this.setStateSafely({ countText: '' });
    // Other text, such as '1a', changes no state, so the controlled field returns to its former
    // text.
    if (!/^\d+$/.test(text)) return;
    // A maxCount of 0 or none means no cap here. The least must wait for the blur: if it were 10,
    // the first digit of 15 would turn into 10.
    const allowed = Math.min(toCount(text), maxCount || Infinity);
    // Otherwise people might order another number than they typed without noticing.
    if (allowed < toCount(text)) Toast.info(`最多${allowed}${unit}`);
    this.changeCount(allowed, onChangeCount);
  };

  /** Replaces invalid input with a valid count. */
  private handleBlur = (): void => {
    const { minCount, onBlur, onChangeCount } = this.props;
    const { count, countText } = this.state;
    const allowed = Math.max(count, minCount || -Infinity);
    // With a least of 2, a typed 0 becomes 2 and is reported. An emptied field whose count is high
    // enough just gets its text back, without onChangeCount.
    if (allowed !== count) this.changeCount(allowed, onChangeCount);
    else if (countText === '') this.setStateSafely(toState(count));
    onBlur?.(allowed);
  };

  /**
   * The input is 44 high for the finger, in a field of 19 or 28. A negative margin takes up the
   * difference, (19 - 44) / 2 = -12.5 above and below, so the row doesn't grow.
   */
  private renderField(height: number) {
    const { disabled, label, onFocus, onSubmitEditing } = this.props;
    const { count, countText } = this.state;
    return (
      <View style={[styles.field, { height }]}>
        {disabled ? (
          <Text style={styles.count}>{countText}</Text>
        ) : (
          <TextInput
            aria-label={accessibleName(label, '数量')}
            keyboardType="number-pad"
            maxLength={10}
            {...selectOnFocus}
            value={countText}
            underlineColorAndroid="transparent"
            onBlur={this.handleBlur}
            onChangeText={this.changeText}
            onFocus={onFocus}
            onSubmitEditing={() => onSubmitEditing?.(count)}
            style={[styles.count, count === 0 && styles.none, styles.input, { marginVertical: (height - THUMB) / 2 }]}
          />
        )}
      </View>
    );
  }

  private renderButton(kind: 'minus' | 'plus', press: () => void, isAtLimit: boolean) {
    const { disabled, size = 'small' } = this.props;
    const side = BUTTON_SIZES[size];
    // For a side of 19 this is 25: 12.5 above and below and 25 at the outer end make 44 by 44. The
    // inner side gets none, as the field begins there.
    const reach = THUMB - side;
    const { label: actionLabel, glyph, end } = BUTTONS[kind];
    return (
      <PressArea
        aria-label={accessibleName(this.props.label, actionLabel)}
        disabled={disabled || isAtLimit}
        hitSlop={{ top: reach / 2, bottom: reach / 2, [end]: reach }}
        onPress={press}
        style={[styles.button, styles[kind], { width: side, height: side }]}
      >
        <ZIcon type={glyph} size={side / 2} color={isAtLimit ? INACTIVE : Theme.color_base_} />
      </PressArea>
    );
  }

  override render() {
    const { minCount, maxCount, size = 'small', style } = this.props;
    const { count } = this.state;
    // A minCount of 0 is a limit too, hence the comparison with undefined. The button also stops
    // when the caller passes a count already beyond the limit.
    return (
      <View {...swallowTaps} style={[styles.row, style]}>
        {this.renderButton('minus', this.minus, minCount !== undefined && count <= minCount)}
        {this.renderField(BUTTON_SIZES[size])}
        {this.renderButton('plus', this.plus, maxCount !== undefined && count >= maxCount)}
      </View>
    );
  }
}

const LINE = '#EEEEEE';
const INACTIVE = Theme.alpha(Theme.color_default_font, 0.45);

/**
 * The buttons' borders close the field at both sides, so it draws just its top and bottom lines.
 */
const styles = Theme.createStyle({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  button: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: LINE },
  minus: { borderTopLeftRadius: 6, borderBottomLeftRadius: 6 },
  plus: { borderTopRightRadius: 6, borderBottomRightRadius: 6 },
  field: {
    justifyContent: 'center',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: LINE,
  },
  count: {
    ...Theme.commonStyles.font_base,
    width: Theme.smallerIfEnlarged(40),
    textAlign: 'center',
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
  },
  none: { color: Theme.color_default_font },
  input: { ...plainField, height: THUMB },
});
