import { Component, createRef } from 'react';
import { Text, TextInput, View, type StyleProp, type TextInputProps, type TextStyle } from 'react-native';
import { plainField } from '../form/plainField';
import * as Theme from '../theme/Theme';

/** Submits the code, and calls the second argument on success and the third on failure. */
export type SubmitCode = (code: string, onSuccess: () => void, onFailure: () => void) => unknown;

export interface SixCharactorInputProps {
  /** Shows "*" for each digit. */
  valueInvisible?: boolean;
  /** Six cells in one frame, for sheets. */
  isFramed?: boolean;
  textInputStyle?: StyleProp<TextStyle>;
  onValueChange?: (text: string) => void;
  /** Called with the code as soon as it is complete. */
  autoSubmit?: SubmitCode;
}

interface State {
  value: string;
  showFocusLine: boolean;
}

const CELLS = [0, 1, 2, 3, 4, 5];
const BLINK = 700;
/** Milliseconds. The keyboard opens when the screen has slid in. */
const FOCUS_DELAY = 250;

/** Lets the phone suggest the code from a text message, or prevents it from storing the digits. */
const smsCode: TextInputProps = { autoComplete: 'one-time-code', textContentType: 'oneTimeCode' };
const secret: TextInputProps = { autoComplete: 'off', secureTextEntry: true };

/** Six cells for a code, with one invisible field for typing. */
export class SixCharactorInput extends Component<SixCharactorInputProps, State> {
  override state: State = { value: '', showFocusLine: false };

  private field = createRef<TextInput>();
  private isGone = false;
  private blinkTimer?: ReturnType<typeof setInterval>;
  private focusTimer?: ReturnType<typeof setTimeout>;

  override componentDidMount(): void {
    this.blinkTimer = setInterval(this.blink, BLINK);
    this.focusTimer = setTimeout(() => this.field.current?.focus(), FOCUS_DELAY);
  }

  override componentWillUnmount(): void {
    this.isGone = true;
    clearInterval(this.blinkTimer);
    clearTimeout(this.focusTimer);
  }

  private blink = (): void => this.setState(({ showFocusLine }) => ({ showFocusLine: !showFocusLine }));

  clear = (): void => {
    if (!this.isGone) this.setState({ value: '' });
  };

  private changeText = (text: string): void => {
    // Pasted codes often come with spaces.
    const value = text.replaceAll(/\s/g, '');
    if (!/^\d{0,6}$/.test(value)) return;
    this.setState({ value }, () => {
      this.props.onValueChange?.(value);
      // Cleared afterwards, so that people who come back from the next screen can type again at once.
      if (value.length === CELLS.length) this.props.autoSubmit?.(value, this.clear, this.clear);
    });
  };

  private renderCell = (index: number) => {
    const { textInputStyle, valueInvisible, isFramed } = this.props;
    const { showFocusLine, value } = this.state;
    const isAtCursor = index === value.length;
    const digit = value[index];
    return (
      <View
        key={index}
        style={
          isFramed ? [styles.framedCell, index > 0 && styles.border] : [styles.cell, isAtCursor && styles.cursorCell]
        }
      >
        {digit !== undefined && (
          <Text style={[styles.digit, textInputStyle]}>{valueInvisible ? (isFramed ? '●' : '*') : digit}</Text>
        )}
        {isAtCursor && showFocusLine && <View style={styles.cursor} />}
      </View>
    );
  };

  override render() {
    return (
      <View style={styles.area}>
        <View aria-hidden style={[styles.cells, this.props.isFramed && styles.frame]}>
          {CELLS.map(this.renderCell)}
        </View>
        <TextInput
          ref={this.field}
          {...(this.props.valueInvisible ? secret : smsCode)}
          aria-label="6位数字"
          keyboardType="number-pad"
          caretHidden
          selectionColor="transparent"
          underlineColorAndroid="transparent"
          value={this.state.value}
          onChangeText={this.changeText}
          style={styles.field}
        />
      </View>
    );
  }
}

const styles = Theme.createStyle({
  area: { width: '100%', height: 48, marginTop: 32 },
  cells: { height: 48, flexDirection: 'row', justifyContent: 'space-around' },
  frame: { borderWidth: 1, borderRadius: 8, borderColor: Theme.alpha(Theme.color_default_font, 0.45) },
  framedCell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  border: { borderLeftWidth: 1, borderLeftColor: Theme.color_line },
  cell: {
    width: 42,
    flexShrink: 1,
    marginHorizontal: 2,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: Theme.color_secondary,
  },
  cursorCell: { borderBottomColor: Theme.color_base_ },
  digit: { fontSize: 24, color: Theme.color_base_ },
  cursor: { width: 2, height: 24, backgroundColor: Theme.color_hightlight },
  field: {
    ...Theme.absoluteFillObject,
    ...plainField,
    color: 'transparent',
    backgroundColor: 'transparent',
  },
});
