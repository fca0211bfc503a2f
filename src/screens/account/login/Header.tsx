import { useContext } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { GoBack } from '@/components/page/OwnBack';
import * as Theme from '@/components/theme/Theme';

interface HeaderProps {
  backIcon?: 'close' | 'arrow';
  title?: string;
  /** A text button at the right. */
  extraText?: string;
  onExtraPress?: () => void;
  /** Draws a thin line under the bar. */
  borderStyle?: boolean;
}

const ICONS = { close: GLYPHS.close, arrow: GLYPHS.back };
const LABELS = { close: '关闭', arrow: '返回' };

/** The bar of the login screens. */
export const Header = (props: HeaderProps) => {
  const { backIcon = 'close', title, extraText, onExtraPress } = props;
  const goBack = useContext(GoBack);
  return (
    <View style={[styles.bar, props.borderStyle && Theme.borderStyle.border_bottom_shallow]}>
      <PressArea aria-label={LABELS[backIcon]} onPress={() => void goBack()} style={styles.back}>
        <ZIcon type={ICONS[backIcon]} size={18} color={Theme.color_base_} />
      </PressArea>
      {Boolean(title) && (
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      )}
      {Boolean(extraText) && (
        <PressArea onPress={onExtraPress} style={styles.extra}>
          <Text style={Theme.commonStyles.headBtnColor}>{extraText}</Text>
        </PressArea>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  bar: {
    width: '100%',
    height: 44,
    marginTop: Theme.TOP_OFFSET,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  back: { position: 'absolute', left: 0, top: 0, bottom: 0, justifyContent: 'center', paddingHorizontal: 16 },
  title: { ...Theme.commonStyles.font_title_lg, maxWidth: '60%' },
  extra: { position: 'absolute', right: 0, top: 0, bottom: 0, justifyContent: 'center', paddingHorizontal: 16 },
});
