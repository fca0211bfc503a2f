import { useEffect, useRef } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Alert } from '@/components/overlay/Alert';
import * as Theme from '@/components/theme/Theme';

/**
 * Why the post was refused: shown once in a dialog, and again on a press. It stays when nothing is left to correct,
 * so that what is below doesn't move under the finger.
 */
export const NewsCheckFailBar = ({ info }: { info: string }) => {
  const show = (): void => Alert.alert({ message: info, confirmText: '知道了' });
  const wasShown = useRef(false);
  useEffect(() => {
    if (wasShown.current) return;
    wasShown.current = true;
    show();
  });
  if (!info) {
    return (
      <View style={styles.bar}>
        <Text style={styles.info}>审核不通过的图片已移除</Text>
      </View>
    );
  }
  return (
    <PressArea hitSlop={{ top: 4, bottom: 4 }} onPress={show} style={styles.bar}>
      <Text numberOfLines={1} style={styles.info}>
        {info}
      </Text>
      <ZIcon type={GLYPHS.rightSmall} size={12} color="#333333" />
    </PressArea>
  );
};

const styles = Theme.createStyle({
  bar: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    backgroundColor: '#FFEEE1',
  },
  info: { flex: 1, marginRight: 8, fontSize: 13, lineHeight: 18, color: Theme.color_base_ },
});
