import type { Ref } from 'react';
import { Text, View } from 'react-native';
import { Label } from '@/components/badge/Label';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import { clipboard } from '@/platform/clipboard';

interface Props {
  title: string;
  itemNo?: string;
  isPreSale?: boolean;
  isPostageFree?: boolean;
  /** Off the shelf: sharing still works, but isn't offered. */
  isInvailed?: boolean;
  /** The middle of the share button, for the tip that points at it. */
  shareIconRef?: Ref<View>;
  onShare: () => void;
}

/** Keeps the place of one badge free at the start of the title: two of its letters wide. */
const BADGE_SPACE = '\u2003\u2003';
const TITLE_SIZE = 16;

const copyTitle = async (itemNo: string | undefined, title: string): Promise<void> => {
  await clipboard.setText(itemNo ? `[${itemNo}] ${title}` : title);
  Toast.info('标题复制成功', 1);
};

export const TitleLine = (props: Props) => {
  const { title, itemNo, isPreSale, isPostageFree, isInvailed, shareIconRef, onShare } = props;
  const badges = [
    isPreSale && ({ name: '预售', kind: 'preSale' } as const),
    isPostageFree && ({ name: '包邮', kind: 'postageFree' } as const),
  ].filter((badge) => badge !== undefined && badge !== false);
  return (
    <View style={styles.line}>
      <PressArea
        aria-label={`${[title, ...badges.map(({ name }) => name)].join(' ')}，复制标题`}
        onPress={() => copyTitle(itemNo, title).catch((error: unknown) => console.log('标题未复制', error))}
        style={styles.titleArea}
      >
        <Text numberOfLines={2} ellipsizeMode="tail" style={styles.title}>
          {BADGE_SPACE.repeat(badges.length) + title}
        </Text>
        {badges.map(({ name, kind }, index) => (
          <Label key={name} kind={kind} style={[styles.badge, { left: index * 2 * TITLE_SIZE }]}>
            {name}
          </Label>
        ))}
      </PressArea>
      <View style={styles.divider} />
      <PressArea onPress={onShare} style={[styles.share, isInvailed && styles.faded]}>
        {/* The tip leaves a square free around what it points at: icon and word together fit in. */}
        <View ref={shareIconRef} collapsable={false} style={styles.shareCentre} />
        <ZIcon type={GLYPHS.share} size={20} color={Theme.color_base_} />
        <Text style={styles.shareText}>分享</Text>
      </PressArea>
    </View>
  );
};

const styles = Theme.createStyle({
  line: { flexDirection: 'row', marginTop: 8 },
  titleArea: { flex: 1, minHeight: 46 },
  title: {
    fontSize: TITLE_SIZE,
    lineHeight: 23,
    fontWeight: Theme.text_weight_medium,
    color: Theme.color_theme_darker,
  },
  badge: { position: 'absolute', top: 4, height: 15, paddingHorizontal: 4 },
  divider: { width: 1, height: 38, marginTop: 2, marginLeft: 12, backgroundColor: Theme.color_line },
  share: { width: 52, height: 46, marginRight: -8, marginLeft: 4, alignItems: 'center', justifyContent: 'center' },
  shareCentre: { position: 'absolute', top: 14, left: 17, width: 18, height: 18 },
  shareText: { ...Theme.commonStyles.font_tip_sm, fontSize: 11 },
  faded: { opacity: 0.5 },
});
