import type { ReactNode } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

interface Props {
  title?: string;
  /** Behind the title, less prominent. */
  hint?: string;
  /** Present where the section can fold. */
  fold?: { isFolded: boolean; onToggle: () => void };
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** One filter of a side panel: its title, and its choices below. */
export const SectionFrame = ({ title, hint, fold, children, style }: Props) => (
  <View style={[styles.section, style]}>
    {Boolean(title) && (
      <View style={styles.head}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
          {hint && <Text style={styles.hint}>{`  ${hint}`}</Text>}
        </Text>
        {fold && (
          <PressArea aria-expanded={!fold.isFolded} onPress={fold.onToggle} style={styles.fold}>
            <Text style={styles.foldText}>{fold.isFolded ? '展开' : '收起'}</Text>
            <ZIcon type={GLYPHS.fold} size={11} color={Theme.color_secondary} style={!fold.isFolded && styles.turned} />
          </PressArea>
        )}
      </View>
    )}
    {children}
  </View>
);

const styles = Theme.createStyle({
  section: { marginBottom: 8, paddingHorizontal: 12, paddingBottom: 4, backgroundColor: Theme.color_background },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 44 },
  title: { flexShrink: 1, fontSize: 16, lineHeight: 22, fontWeight: '600', color: Theme.color_assist },
  hint: { fontSize: 12, fontWeight: '400', color: Theme.color_default_font },
  fold: { flexDirection: 'row', alignItems: 'center', height: 44, paddingLeft: 12 },
  foldText: { marginRight: 4, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  turned: { transform: [{ rotate: '180deg' }] },
});
