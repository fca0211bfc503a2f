import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Chip } from '@/components/form/Chip';
import { PressArea } from '@/components/form/PressArea';
import { ZIcon } from '@/components/icon/ZIcon';
import { Skeleton } from '@/components/skeleton/Skeleton';
import * as Theme from '@/components/theme/Theme';

interface Props {
  title: string;
  keywords: readonly string[];
  onPress: (keyword: string) => unknown;
  /** A button at the right of the title. */
  tool: { label: string; glyph: string; onPress: () => void };
  /** Shown instead of the keywords. */
  children?: ReactNode;
  isDark?: boolean;
}

/** So many words fit on a few screens. Histories are longer, and drawing thousands stops the phone for seconds. */
const MOST = 50;

/** Keywords that can be searched with one tap: the user's earlier ones, or popular ones. */
export const KeywordTags = ({ title, keywords, onPress, tool, children, isDark }: Props) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <Text role="heading" style={[Theme.commonStyles.list_title_darker, isDark && styles.light]}>
        {title}
      </Text>
      <PressArea keepsFocus aria-label={tool.label} onPress={tool.onPress} style={styles.tool}>
        <ZIcon type={tool.glyph} size={18} color={isDark ? Theme.color_gray : Theme.color_secondary} />
      </PressArea>
    </View>
    {children || (
      <View style={styles.tags}>
        {keywords.slice(0, MOST).map((keyword) => (
          <Chip
            key={keyword}
            name={keyword}
            onPress={() => onPress(keyword)}
            style={[styles.tag, isDark && styles.darkTag]}
            nameStyle={[styles.word, isDark && styles.light]}
          />
        ))}
      </View>
    )}
  </View>
);

const WAITING = [56, 68, 82, 68, 68, 56, 68, 82, 82];

/** Placeholders for the first keywords. */
export const WaitingTags = ({ isDark }: Pick<Props, 'isDark'>) => (
  <Skeleton style={styles.tags}>
    {WAITING.map((width, index) => (
      <View key={index} style={[styles.waiting, { width }, isDark && styles.darkTag]} />
    ))}
  </Skeleton>
);

const styles = Theme.createStyle({
  section: { paddingHorizontal: 16, marginBottom: 6 },
  head: { height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  tool: { width: 44, height: 44, marginRight: -13, alignItems: 'center', justifyContent: 'center' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 10 },
  tag: { maxWidth: 148, paddingHorizontal: 14 },
  waiting: { height: 30, borderRadius: 15, backgroundColor: Theme.companions.chip_fill },
  darkTag: { backgroundColor: '#2F3136' },
  light: { color: Theme.color_background },
  word: { fontSize: 13, lineHeight: 18, color: Theme.color_base_ },
});
