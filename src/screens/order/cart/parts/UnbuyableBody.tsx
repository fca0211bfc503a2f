import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import type { CartInfo } from '@/framework/api/records/cart';
import { isInvalidGood } from '../data/validity';

interface Props {
  line: CartInfo;
  hasDaifa: boolean;
  onFindSame: () => void;
}

const reasonOf = (line: CartInfo, hasDaifa: boolean): string => {
  if (isInvalidGood(line)) return '宝贝已下架，请联系Tavo客服';
  return hasDaifa ? '该宝贝为预售商品，请联系商家' : '暂无代发服务，请联系Tavo客服';
};

/** Why a line can't be ordered, and a way to something like it. */
export const UnbuyableBody = ({ line, hasDaifa, onFindSame }: Props) => (
  <>
    <Text numberOfLines={2} style={styles.reason}>
      {reasonOf(line, hasDaifa)}
    </Text>
    <View style={styles.foot}>
      <PressArea hitSlop={10} onPress={onFindSame} style={styles.button}>
        <Text style={styles.buttonText}>找同款</Text>
      </PressArea>
    </View>
  </>
);

const styles = Theme.createStyle({
  reason: { marginTop: 4, fontSize: 12, lineHeight: 16, color: Theme.color_theme_orange },
  foot: { position: 'absolute', right: 0, bottom: 0 },
  button: {
    height: 24,
    paddingHorizontal: 10,
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 1,
    borderColor: Theme.color_gray,
  },
  buttonText: { fontSize: 12, lineHeight: 16, color: Theme.color_base_ },
});
