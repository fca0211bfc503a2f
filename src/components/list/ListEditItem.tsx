import { memo, useRef, type ReactNode } from 'react';
import { Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { monotonicNow } from '@/platform/monotonicClock';
import { PressArea } from '../form/PressArea';
import { usePressGuard } from '../form/pressGuard';
import { useStableHandler } from '../form/useStableHandler';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';

export interface ListEditItemProps {
  /** A text, or any view. */
  title?: ReactNode;
  isRequired?: boolean;
  /** An icon character, or any view. */
  leftIcon?: ReactNode;
  /** The value: a text, or any view. */
  extraInfo?: ReactNode;
  extraIcon?: ReactNode;
  /** Shown while there is no value. */
  placeHolder?: string;
  /** "vertical" points down, any other value to the right. */
  arrow?: string | boolean;
  rightHighlight?: boolean;
  renderContent?: () => ReactNode;
  justify?: keyof typeof spreads;
  hiddenBorder?: boolean;
  touchable?: boolean;
  onPress?: () => unknown;
  onDoublePress?: () => void;
  listStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  leftIconStyle?: StyleProp<TextStyle>;
  rightExtraStyle?: StyleProp<TextStyle>;
}

const spreads = {
  start: 'flex-start',
  center: 'center',
  end: 'flex-end',
  between: 'space-between',
  around: 'space-around',
} as const;

/** Milliseconds. Two presses within this time are a double press. */
const DOUBLE_PRESS = 300;

const isText = (node: ReactNode): node is string | number => typeof node === 'string' || typeof node === 'number';

const Left = ({ title, isRequired, leftIcon, titleStyle, leftIconStyle }: ListEditItemProps) => (
  <View style={styles.left}>
    {typeof leftIcon === 'string' ? (
      <ZIcon type={leftIcon} size={14} color="#666666" marginRight={8} style={leftIconStyle} />
    ) : (
      leftIcon
    )}
    {isText(title) ? (
      <Text numberOfLines={Theme.nameLines} style={[styles.title, titleStyle, styles.flushTitle]}>
        {isRequired && <Text style={styles.required}>*</Text>}
        {title}
      </Text>
    ) : (
      title
    )}
  </View>
);

const Right = ({ extraInfo, extraIcon, placeHolder, arrow, rightHighlight, rightExtraStyle }: ListEditItemProps) => {
  const iconColor = rightHighlight ? Theme.color_options_text : '#CCCCCC';
  return (
    <View style={styles.right}>
      {typeof extraIcon === 'string' ? <ZIcon type={extraIcon} size={12} color={iconColor} /> : extraIcon}
      {isText(extraInfo) ? (
        <Text numberOfLines={1} style={[rightHighlight ? styles.highlight : styles.value, rightExtraStyle]}>
          {extraInfo}
        </Text>
      ) : (
        extraInfo
      )}
      {!extraInfo && !!placeHolder && <Text style={styles.placeHolder}>{placeHolder}</Text>}
      {!!arrow && (
        <ZIcon type={arrow === 'vertical' ? GLYPHS.down : GLYPHS.right} size={12} color={iconColor} marginLeft={4} />
      )}
    </View>
  );
};

const Row = memo(function Row(props: ListEditItemProps) {
  const { title, leftIcon, extraInfo, extraIcon, placeHolder, arrow, justify = 'between', touchable = true } = props;
  const style = [
    styles.row,
    { justifyContent: spreads[justify] },
    !props.renderContent && folding?.row,
    props.hiddenBorder && styles.bare,
    props.listStyle,
  ];
  const content = (
    <>
      {!!(title || leftIcon) && <Left {...props} />}
      {props.renderContent?.()}
      {!!(extraInfo || arrow || extraIcon || placeHolder) && <Right {...props} />}
    </>
  );
  if (!touchable) return <View style={style}>{content}</View>;
  return (
    <PressArea onPress={props.onPress} style={style}>
      {content}
    </PressArea>
  );
});

/** The form row of settings and edit screens. It renders again only when its content has changed. */
export function ListEditItem({ onPress, onDoublePress, ...data }: ListEditItemProps) {
  const guard = usePressGuard();
  const lastPress = useRef(0);
  const press = useStableHandler(() => {
    const isDouble = !!onDoublePress && monotonicNow() - lastPress.current < DOUBLE_PRESS;
    lastPress.current = isDouble ? 0 : monotonicNow();
    if (isDouble) onDoublePress();
    else guard(() => onPress?.());
  });
  return <Row {...data} onPress={press} />;
}

/** With enlarged text, the value is shown below the title. */
const folding = Theme.isEnlarged
  ? ({
      row: { flexWrap: 'wrap', alignContent: 'center' },
      left: { flexShrink: 1, minWidth: 64, maxWidth: '100%' },
      right: { marginLeft: 'auto' },
    } as const)
  : undefined;

const styles = Theme.createStyle({
  row: {
    width: Theme.SCREEN_WIDTH,
    // High enough for a thumb.
    minHeight: 44,
    paddingHorizontal: 16,
    paddingVertical: 6,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: '#EEEEEE',
    backgroundColor: '#FFFFFF',
  },
  bare: { borderBottomWidth: 0 },
  left: { maxWidth: '70%', flexDirection: 'row', alignItems: 'center', ...folding?.left },
  title: { ...Theme.commonStyles.font_base, flexShrink: 1 },
  flushTitle: { marginLeft: 0 },
  required: { color: Theme.color_hightlight },
  right: { flexShrink: 1, marginLeft: 12, flexDirection: 'row', alignItems: 'center', ...folding?.right },
  value: { ...Theme.commonStyles.font_base, flexShrink: 1 },
  highlight: { ...Theme.commonStyles.font_hightlight, flexShrink: 1 },
  placeHolder: Theme.commonStyles.list_placeholder,
});
