import { ScrollView, Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Placeholder } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';
import { SheetFrame } from '@/components/sheet/SheetFrame';

interface Props {
  title: string;
  reasons: readonly string[];
  selected?: string;
  onClose: (reason?: string) => void;
}

/** The sheet with the reasons of a refund or return. */
export const ReasonSelector = ({ title, reasons, selected, onClose }: Props) => (
  <SheetFrame title={title} onClose={() => onClose()}>
    {reasons.length === 0 && <Placeholder title="暂无可选原因" style={styles.none} />}
    <ScrollView showsVerticalScrollIndicator={false}>
      {reasons.map((reason) => (
        <PressArea
          key={reason}
          role="radio"
          aria-checked={reason === selected}
          onPress={() => reason !== selected && onClose(reason)}
          style={styles.row}
        >
          <Text style={[styles.reason, reason === selected && styles.selected]}>{reason}</Text>
          {reason === selected && <ZIcon type={GLYPHS.tick} size={16} color={Theme.color_theme} />}
        </PressArea>
      ))}
    </ScrollView>
  </SheetFrame>
);

const styles = Theme.createStyle({
  none: { flex: 0, height: 176 },
  row: {
    minHeight: 44,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  reason: { ...Theme.commonStyles.list_title, flexShrink: 1 },
  selected: { color: Theme.color_theme },
});
