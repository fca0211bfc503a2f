import type { ReactNode } from 'react';
import { View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ExtraButton } from '@/components/header/ExtraButton';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import type { CommonHeaderProps } from '@/components/page/CommonHeader';
import { TabRow } from '@/components/tabs/TabRow';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import type { ScreenParams } from '@/framework/navigation/ScreenParams';

type ResultRoute = NonNullable<ScreenParams['ROUTES_ORDER_SEARCH_ENTRY']['resultRoute']>;

/** The search and the menu in the header of a list. */
export const orderHeader = (resultRoute: ResultRoute): CommonHeaderProps => ({
  headerRight: (
    <>
      <PressArea
        aria-label="搜索订单"
        onPress={() => Navigator.to('ROUTES_ORDER_SEARCH_ENTRY', { resultRoute })}
        style={styles.search}
      >
        <ZIcon type={GLYPHS.search} size={20} color={Theme.color_base_} />
      </PressArea>
      <ExtraButton type="more" iconColor={Theme.color_base_} />
    </>
  ),
  headerRightWrapperStyle: styles.headerRight,
});

/** The tabs of a list; children stand at the end of the bar. */
export const OrderTabs = ({ children }: { children?: ReactNode }) => (
  <View style={styles.bar}>
    <TabRow
      fades
      itemStyle={styles.tab}
      itemTextStyle={styles.tabText}
      itemActiveTextStyle={styles.activeText}
      activeBarWrapperStyle={styles.underline}
    />
    {children}
  </View>
);

const styles = Theme.createStyle({
  headerRight: { paddingHorizontal: 0 },
  search: { padding: 8 },
  bar: {
    ...Theme.borderStyle.border_bottom_shallow,
    height: 40,
    flexDirection: 'row',
    backgroundColor: Theme.color_background,
  },
  underline: { bottom: 0 },
  tab: { height: 40, paddingHorizontal: 12 },
  tabText: { fontSize: 14, color: Theme.color_base },
  activeText: { fontWeight: '600', color: Theme.color_theme },
});
