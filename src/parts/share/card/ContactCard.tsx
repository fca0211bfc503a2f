import type { Ref } from 'react';
import { Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { CaptureView, type CaptureHandle } from '@/platform/capture';
import { QrCode } from '../QrCode';

export interface CardContent {
  name: string;
  mainBusiness: string;
  /** A value may have several lines; without any, "暂无" is shown. */
  facts: readonly (readonly [label: string, values: readonly (string | undefined)[]])[];
  link?: string;
  /** Shown below the code. */
  hint: string;
}

const NOTHING = '暂无';

const listed = (values: readonly (string | undefined)[]): string =>
  values
    .map((value) => value?.trim())
    .filter(Boolean)
    .join('\n') || NOTHING;

/** The contact card of a stall or a factory, for saving and sharing. */
export const ContactCard = ({ ref, card }: { ref?: Ref<CaptureHandle>; card: CardContent }) => (
  // The captured view has no round corners, because a JPEG would fill them with black.
  <View style={styles.frame}>
    <CaptureView ref={ref} style={styles.card}>
      <View style={styles.head}>
        <View style={styles.nameRow}>
          <View style={styles.mark} />
          <Text style={styles.name}>{card.name}</Text>
        </View>
        <Text style={styles.business}>主营：{card.mainBusiness || NOTHING}</Text>
      </View>
      <View style={styles.body}>
        <View style={styles.facts}>
          {card.facts.map(([label, values]) => (
            <View key={label} style={styles.fact}>
              <Text style={styles.label}>{label}：</Text>
              <Text style={styles.value}>{listed(values)}</Text>
            </View>
          ))}
        </View>
        {Boolean(card.link) && <QrCode value={card.link ?? ''} size={84} logoSize={18} />}
      </View>
      <View style={styles.foot}>
        <Text style={styles.hint}>{card.hint}</Text>
      </View>
    </CaptureView>
  </View>
);

const styles = Theme.createStyle({
  frame: { width: Theme.SCREEN_WIDTH - 40, borderRadius: 8, overflow: 'hidden' },
  card: { backgroundColor: Theme.color_background },
  head: {
    marginHorizontal: 16,
    paddingVertical: 16,
    borderBottomWidth: 0.5,
    borderBottomColor: Theme.color_gray,
  },
  nameRow: { flexDirection: 'row', alignItems: 'center' },
  mark: { width: 4, height: 20, marginRight: 8, borderRadius: 2, backgroundColor: Theme.color_theme },
  name: { flex: 1, fontSize: 18, lineHeight: 26, fontWeight: '700', color: Theme.color_theme_darker },
  business: { marginTop: 6, fontSize: 12, lineHeight: 18, color: Theme.color_base },
  body: { flexDirection: 'row', alignItems: 'flex-end', padding: 16 },
  facts: { flex: 1, marginRight: 12 },
  fact: { flexDirection: 'row', marginBottom: 6 },
  label: { width: 40, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  value: { flex: 1, fontSize: 12, lineHeight: 18, color: Theme.color_base_ },
  foot: {
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.color_background_gray,
  },
  hint: { fontSize: 10, lineHeight: 14, color: Theme.color_secondary },
});
