import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

interface Props {
  isShown: boolean;
  onPress: () => void;
}

/** Says who can spend points, and on what. */
export const ExchangeTip = ({ isShown, onPress }: Props) => (
  <View>
    <PressArea aria-label="积分兑换说明" aria-expanded={isShown} hitSlop={10} onPress={onPress} style={styles.icon}>
      <ZIcon type={GLYPHS.info} size={14} color={Theme.color_secondary} />
    </PressArea>
    {isShown && (
      <View style={styles.place}>
        <View style={styles.arrow} />
        <View style={styles.bubble}>
          <Text style={styles.words}>1、积分兑换相关功能仅限vip档口使用</Text>
          <Text style={styles.words}>2、积分可兑换当前页面所有广告位</Text>
        </View>
      </View>
    )}
  </View>
);

const styles = Theme.createStyle({
  icon: { padding: 5 },
  place: { position: 'absolute', top: 28, left: -80, width: 236 },
  arrow: {
    position: 'absolute',
    top: -4,
    left: 88,
    width: 10,
    height: 10,
    transform: [{ rotate: '45deg' }],
    backgroundColor: Theme.color_base_,
  },
  bubble: { padding: 10, borderRadius: 8, backgroundColor: Theme.color_base_ },
  words: { fontSize: 12, lineHeight: 18, color: Theme.color_background },
});
