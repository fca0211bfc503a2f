import { memo } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { AppPicture } from '@/components/image/AppPicture';
import * as Theme from '@/components/theme/Theme';
import icon_gengduo from '@/components/vosk-img/icon_gengduo.png';
import type { GoodsItem } from '../GoodsItem';
import { searchByPicture } from '../searchByPicture';
import { CardPrice, LoginForPrice } from './CardPrice';
import type { CardTheme } from './cardTheme';

interface Props {
  data: GoodsItem;
  theme: CardTheme;
  /** The card's buttons are shown. */
  active: boolean;
  isPriceHidden: boolean;
  showOriginalPrice?: boolean;
  /** Must be a stable function, since the button is memoised. */
  onToggle: () => void;
}

/** Doesn't render again when a list reuses its row for other goods. */
const MoreButton = memo(function MoreButton({ theme, active, onToggle }: Pick<Props, 'theme' | 'active' | 'onToggle'>) {
  return (
    <PressArea
      aria-label="更多操作"
      aria-expanded={active}
      hitSlop={{ top: 10 }}
      onPress={onToggle}
      style={styles.more}
    >
      {theme === 'dark' ? (
        <ZIcon type={GLYPHS.more} size={18} color={Theme.color_gray} />
      ) : (
        <AppPicture source={icon_gengduo} width={18} height={18} />
      )}
    </PressArea>
  );
});

/**
 * The card's last line: the price, and the button that shows the card's actions. Other presses go to the card beneath.
 */
export const CardFoot = ({ data, theme, active, isPriceHidden, showOriginalPrice, onToggle }: Props) => (
  <View pointerEvents="box-none" style={styles.line}>
    {!active && isPriceHidden && <LoginForPrice theme={theme} />}
    {!active && !isPriceHidden && <CardPrice data={data} theme={theme} showOriginalPrice={showOriginalPrice} />}
    <MoreButton theme={theme} active={active} onToggle={onToggle} />
  </View>
);

/** The last line of a followed goods that is off the shelf. */
export const OffShelfFoot = ({ data }: Pick<Props, 'data'>) => (
  <View pointerEvents="box-none" style={styles.line}>
    <Text style={styles.offShelf}>已失效</Text>
    <PressArea hitSlop={10} onPress={() => searchByPicture(data)} style={styles.similar}>
      <Text style={styles.similarText}>找同款</Text>
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  line: {
    position: 'absolute',
    left: 8,
    right: 0,
    bottom: 0,
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  more: {
    marginLeft: 'auto',
    width: 44,
    height: 34,
    paddingRight: 8,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  offShelf: { fontSize: 13, fontWeight: '700', color: Theme.color_hightlight },
  similar: {
    height: 24,
    marginRight: 8,
    paddingHorizontal: 8,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.color_gray,
  },
  similarText: { fontSize: 12, fontWeight: '600', color: Theme.color_base_ },
});
