import { ScrollView, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { openSheet } from '@/components/overlay/openSheet';
import * as Theme from '@/components/theme/Theme';
import { ShareEntry } from './ShareEntry';
import type { ShareItem } from './socialTargets';

interface Props<Type extends string> {
  title?: string;
  /** Each group begins a new row, separated by a line. */
  rows: readonly (readonly ShareItem<Type>[])[];
  onPress: (type: Type) => unknown;
  onBack?: () => void;
  onClose: () => void;
}

/** The content of every share sheet: the targets, and actions such as copying the link. */
export const SharePanel = <Type extends string>({ title = '分享至', rows, onPress, onBack, onClose }: Props<Type>) => (
  <View style={styles.panel}>
    <View style={styles.head}>
      {onBack && (
        <PressArea aria-label="返回" onPress={onBack} style={[styles.button, styles.back]}>
          <ZIcon type={GLYPHS.back} size={18} color={Theme.color_base_} />
        </PressArea>
      )}
      <Text role="heading" style={Theme.commonStyles.top_view_title_bold}>
        {title}
      </Text>
      <PressArea aria-label="关闭" onPress={onClose} style={[styles.button, styles.close]}>
        <ZIcon type={GLYPHS.close} size={16} color={Theme.color_base} />
      </PressArea>
    </View>
    <ScrollView bounces={false} style={styles.rows}>
      {rows.map((row, index) => (
        <View key={index} style={[styles.row, index > 0 && styles.laterRow]}>
          {row.map(({ type, ...item }) => (
            <View key={type} style={styles.cell}>
              <ShareEntry {...item} onPress={() => onPress(type)} />
            </View>
          ))}
        </View>
      ))}
    </ScrollView>
  </View>
);

/**
 * Opens the panel as a sheet. Resolves after the sheet has closed, with what was pressed, or undefined when it was only
 * closed.
 */
export const chooseShare = <Type extends string>(rows: Props<Type>['rows']): Promise<Type | undefined> =>
  openSheet<Type>({ modalKey: 'SHARE_SHEET', label: '分享至' }, (close) => (
    <SharePanel rows={rows} onPress={close} onClose={close} />
  ));

const styles = Theme.createStyle({
  panel: {
    width: Theme.SCREEN_WIDTH,
    paddingBottom: 16 + Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Theme.color_background,
  },
  head: { height: 52, alignItems: 'center', justifyContent: 'center' },
  button: { position: 'absolute', top: 0, height: 52, justifyContent: 'center', paddingHorizontal: 16 },
  back: { left: 0 },
  close: { right: 0 },
  rows: { flexGrow: 0, maxHeight: Theme.SCREEN_HEIGHT - 120 },
  row: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: 8, paddingTop: 4, paddingBottom: 8 },
  laterRow: { borderTopWidth: 0.5, borderTopColor: Theme.color_gray, paddingTop: 8 },
  cell: { width: '20%', minWidth: 56, alignItems: 'center', paddingVertical: 8 },
});
