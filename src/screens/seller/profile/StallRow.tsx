import { Text, View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { SettingListItem } from '@/parts/settings/SettingListItem';
import { settingStyles } from '@/parts/settings/settingStyles';

interface Props {
  title: string;
  value?: string;
  /** Changes need the platform's review. */
  isReviewed?: boolean;
  /** A change is under review; no other can be made until it ends. */
  isInReview?: boolean;
  disabled?: boolean;
  onPress: () => unknown;
}

const InReview = () => (
  <View style={styles.waiting}>
    <Text style={[settingStyles.rightText, styles.waitingText]}>待审核</Text>
    <ZIcon type={GLYPHS.right} size={12} color={Theme.companions.disabled} marginLeft={4} style={styles.faint} />
  </View>
);

/** One property of a stall, which a press edits. */
export const StallRow = ({ title, value, isReviewed, isInReview, disabled, onPress }: Props) => (
  <SettingListItem
    title={title}
    isRequired={isReviewed}
    extraInfo={isInReview ? <InReview /> : value}
    arrow={isInReview ? false : 'horizontal'}
    touchable={!isInReview && !disabled}
    rightExtraStyle={styles.value}
    onPress={onPress}
  />
);

const styles = Theme.createStyle({
  // Only as wide as its last whole word, a shortened text would draw the arrow away from the edge.
  value: { ...settingStyles.rightText, flexGrow: 1, maxWidth: undefined },
  waiting: { flexDirection: 'row', alignItems: 'center' },
  waitingText: { color: Theme.color_theme_orange },
  faint: { opacity: 0.4 },
});
