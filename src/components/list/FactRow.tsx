import type { ReactNode } from 'react';
import { Text, View, type StyleProp, type TextStyle } from 'react-native';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';

interface Props {
  label: string;
  /** A text, or any view. */
  value: ReactNode;
  /** "end" aligns the value right; "column" aligns it with the one above, with a line between the rows. */
  align?: 'end' | 'column';
  /** Copies the value. Leave it out if there is nothing to copy. */
  onCopy?: () => unknown;
  valueStyle?: StyleProp<TextStyle>;
}

const isText = (node: ReactNode): node is string | number => typeof node === 'string' || typeof node === 'number';

/** A detail of an order, a payment or a parcel: a label and its value, which is never truncated. */
export const FactRow = ({ label, value, align = 'end', onCopy, valueStyle }: Props) => {
  const isColumn = align === 'column';
  const size = isColumn ? styles.columnText : styles.text;
  const valueStyles = [styles.place, !isColumn && styles.endPlace];
  const content = isText(value) ? (
    <Text style={[size, styles.value, !isColumn && styles.endValue, valueStyle]}>{value}</Text>
  ) : (
    value
  );
  return (
    <View style={isColumn ? styles.columnRow : styles.row}>
      <Text style={[size, styles.label, isColumn && styles.columnLabel]}>{label}</Text>
      {onCopy ? (
        <PressArea
          aria-label={`${label} ${isText(value) ? value : ''}，复制`}
          hitSlop={{ top: 8, bottom: 8, right: 12 }}
          onPress={onCopy}
          style={valueStyles}
        >
          {content}
          <Text style={[size, styles.copy]}>复制</Text>
        </PressArea>
      ) : (
        <View style={valueStyles}>{content}</View>
      )}
    </View>
  );
};

const line = { flexDirection: 'row', flexWrap: Theme.rowWrap } as const;

const styles = Theme.createStyle({
  row: { ...line, paddingVertical: 6 },
  columnRow: { ...line, paddingVertical: 12, ...Theme.borderStyle.border_shallow_top },
  text: { fontSize: 13, lineHeight: 20 },
  columnText: { fontSize: 14, lineHeight: 20 },
  label: { marginRight: 16, color: Theme.color_secondary },
  columnLabel: { minWidth: 56 },
  // On an enlarged display it goes below the label where it needs the whole width.
  place: { flexGrow: 1, flexShrink: Theme.isEnlarged ? 0 : 1, maxWidth: '100%', flexDirection: 'row' },
  endPlace: { justifyContent: 'flex-end' },
  value: { flexShrink: 1, color: Theme.color_base_ },
  endValue: { textAlign: 'right' },
  copy: { flexShrink: 0, marginLeft: 8, color: Theme.color_system_btn },
});
