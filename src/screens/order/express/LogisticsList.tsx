import { Text, View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { confirmCall } from '@/components/overlay/confirmCall';
import * as Theme from '@/components/theme/Theme';
import type { ExpressTrackEntry } from '@/framework/api/records/express';
import { InsetCard } from '../detail/InsetCard';
import { splitPhones, isSignedFor } from './trackingTexts';

interface ItemProps {
  entry: ExpressTrackEntry;
  isLatest: boolean;
  isOldest: boolean;
  /** What a phone number looks like, in brackets. */
  phone?: RegExp;
}

const Mark = ({ entry, isLatest }: Pick<ItemProps, 'entry' | 'isLatest'>) => {
  if (isSignedFor(entry)) {
    return (
      <View style={[styles.mark, styles.done]}>
        <ZIcon type={GLYPHS.tick} size={10} color={Theme.color_background} />
      </View>
    );
  }
  return (
    <View style={[styles.mark, isLatest && styles.halo]}>
      <View style={[styles.dot, isLatest && styles.latestDot]} />
    </View>
  );
};

const LogisticsItem = ({ entry, isLatest, isOldest, phone }: ItemProps) => (
  <View style={styles.item}>
    <View style={styles.line}>
      {!isOldest && <View style={styles.thread} />}
      <Mark entry={entry} isLatest={isLatest} />
    </View>
    <View style={styles.words}>
      <Text style={[styles.text, isLatest && styles.latest]}>
        {splitPhones(entry.status, phone).map(({ text, isPhone }, index) =>
          isPhone ? (
            <Text key={index} role="link" onPress={() => confirmCall(text)} style={styles.phone}>
              {text}
            </Text>
          ) : (
            text
          ),
        )}
      </Text>
      <Text style={styles.time}>{entry.time}</Text>
    </View>
  </View>
);

/** Where a package has been, the latest first. Phone numbers can be called. */
export const LogisticsList = ({
  entries,
  phone,
}: Pick<ItemProps, 'phone'> & { entries: readonly ExpressTrackEntry[] }) => (
  <InsetCard style={styles.card}>
    {entries.map((entry, index) => (
      <LogisticsItem
        key={`${entry.time} ${index}`}
        entry={entry}
        isLatest={index === 0}
        isOldest={index === entries.length - 1}
        phone={phone}
      />
    ))}
  </InsetCard>
);

const styles = Theme.createStyle({
  card: { paddingTop: 16 },
  item: { flexDirection: 'row' },
  line: { width: 18, alignItems: 'center' },
  thread: { position: 'absolute', top: 10, bottom: -10, width: 1, backgroundColor: Theme.color_gray },
  mark: { width: 16, height: 16, marginTop: 2, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  halo: { backgroundColor: Theme.alpha(Theme.color_theme, 0.2) },
  done: { backgroundColor: Theme.companions.in_stock },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#C4C6CB' },
  latestDot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Theme.color_theme },
  words: { flex: 1, marginLeft: 10, paddingBottom: 20 },
  text: { fontSize: 14, lineHeight: 20, color: Theme.color_secondary },
  latest: { color: Theme.color_theme_darker },
  phone: { color: Theme.color_system_btn },
  time: { ...Theme.commonStyles.font_tip_sm, marginTop: 4, fontVariant: ['tabular-nums'] },
});
