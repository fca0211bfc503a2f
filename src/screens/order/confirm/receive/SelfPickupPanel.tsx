import { memo } from 'react';
import { Linking, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '../../../../components/form/PressArea';
import { GLYPHS } from '../../../../components/icon/GLYPHS';
import { ZIcon } from '../../../../components/icon/ZIcon';
import * as Theme from '../../../../components/theme/Theme';
import { LocationIcon } from './LocationIcon';

interface Props {
  /** The chosen team doesn't allow picking up. */
  unSupport: boolean;
  selfPickupLocation?: string;
  selfPickupLocUrl?: string;
  style?: StyleProp<ViewStyle>;
}

const open = (url: string): Promise<unknown> =>
  Linking.openURL(url).catch((error: unknown) => console.log('自提点链接未打开', error));

/** Where buyers fetch their goods. */
export const SelfPickupPanel = memo(function SelfPickupPanel(props: Props) {
  const { unSupport, selfPickupLocation, selfPickupLocUrl, style } = props;
  const locationText = unSupport ? '当前代发团队暂不支持自提' : selfPickupLocation || '当前代发团队暂无提供自提点';
  return (
    <PressArea
      disabled={!selfPickupLocUrl}
      onPress={() => selfPickupLocUrl && open(selfPickupLocUrl)}
      style={[styles.card, style]}
    >
      <LocationIcon />
      <View style={styles.texts}>
        {!unSupport && Boolean(selfPickupLocation) && (
          <Text style={styles.tip}>请凭借手机收到的提货码到以下地址提货</Text>
        )}
        <Text numberOfLines={2} style={styles.place}>
          {locationText}
        </Text>
      </View>
      {!unSupport && Boolean(selfPickupLocUrl) && (
        <ZIcon type={GLYPHS.right} size={12} color={Theme.color_default_font} />
      )}
    </PressArea>
  );
});

const styles = Theme.createStyle({
  card: { flexDirection: 'row', alignItems: 'center', minHeight: 82, paddingHorizontal: 12, paddingVertical: 10 },
  texts: { flex: 1, marginHorizontal: 10 },
  tip: { fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  place: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: Theme.color_theme_darker },
});
