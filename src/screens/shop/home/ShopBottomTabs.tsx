import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import LogoFactory from '@/components/vosk-img/LogoFactory.png';
import LogoFlagShip from '@/components/vosk-img/LogoFlagShip.png';
import { EShopContentTab } from '@/framework/config/enums/goods';

interface Props {
  bottomTabItems: readonly (EShopContentTab | undefined)[];
  contentTab: EShopContentTab;
  shopName?: string;
  onPress: (tab: EShopContentTab) => unknown;
}

const { DESC, GOOD, NEW, CAT, CUSTOMER, STRENGTH_MERCHANT, STRENGTH_FACTORY } = EShopContentTab;

interface TabStyle {
  name: string;
  glyph?: string;
  /** The filled variant for the selected tab, if there is one. */
  chosenGlyph?: string;
  logo?: ImageSourcePropType;
}

const tabStyles: Record<EShopContentTab, TabStyle> = {
  [DESC]: { name: '简介', glyph: GLYPHS.stall },
  [GOOD]: { name: '宝贝', glyph: GLYPHS.goods, chosenGlyph: GLYPHS.goodsChosen },
  [NEW]: { name: '上新', glyph: GLYPHS.isNew },
  [CAT]: { name: '分类', glyph: GLYPHS.grid, chosenGlyph: GLYPHS.gridChosen },
  [CUSTOMER]: { name: '客服', glyph: GLYPHS.customerService },
  [STRENGTH_MERCHANT]: { name: '实力商家', logo: LogoFlagShip },
  [STRENGTH_FACTORY]: { name: '实力工厂', logo: LogoFactory },
};

/** What a special stall offers at the foot of its page. */
export const ShopBottomTabs = ({ bottomTabItems, contentTab, shopName = '', onPress }: Props) => {
  if (bottomTabItems.length === 0) return null;
  return (
    <View role="tablist" style={styles.bar}>
      {bottomTabItems.map((tab) => {
        if (!tab) return <View key="kept" style={styles.tab} />;
        const isActive = tab === contentTab;
        const { name, glyph = '', chosenGlyph = glyph, logo } = tabStyles[tab];
        const color = isActive ? Theme.color_theme : Theme.color_theme_base;
        if (tab === DESC && isActive && shopName) {
          return (
            <View key={tab} accessible role="tab" aria-selected aria-label={name} style={styles.tab}>
              <View style={styles.badge}>
                <Text style={styles.initial}>{Array.from(shopName)[0]}</Text>
              </View>
            </View>
          );
        }
        return (
          <PressArea key={tab} role="tab" aria-selected={isActive} onPress={() => onPress(tab)} style={styles.tab}>
            {logo ? (
              <Image source={logo} style={styles.logo} />
            ) : (
              <ZIcon type={isActive ? chosenGlyph : glyph} size={24} color={color} />
            )}
            <Text style={[styles.name, { color }, isActive && styles.active]}>{name}</Text>
          </PressArea>
        );
      })}
    </View>
  );
};

const styles = Theme.createStyle({
  bar: {
    ...Theme.borderStyle.border_shallow_top,
    height: 49 + Theme.BOTTOM_OFFSET,
    flexDirection: 'row',
    paddingBottom: Theme.BOTTOM_OFFSET,
    backgroundColor: Theme.color_background,
  },
  tab: { flex: 1, height: 49, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 4 },
  logo: { width: 32, height: 32, marginTop: -8 },
  name: { marginTop: 2, fontSize: 10, lineHeight: 14 },
  active: { fontWeight: '600' },
  badge: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 21,
    backgroundColor: Theme.color_theme,
  },
  initial: { fontSize: 20, lineHeight: 28, fontWeight: '700', color: Theme.color_background },
});
