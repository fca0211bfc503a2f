import { Text, View } from 'react-native';
import { lightMenuHeader } from '@/components/header/menuHeader';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { CommonHeader } from '@/components/page/CommonHeader';
import { HeaderTabs } from '@/components/tabs/HeaderTabs';
import { TabSet } from '@/components/tabs/TabSet';
import * as Theme from '@/components/theme/Theme';
import type { Trend, TrendType } from './fetchTrend';

/** The figures are absent until they are loaded. */
interface Props extends Partial<Pick<Trend, 'total' | 'isUp'>> {
  type: TrendType;
  onChoose: (type: TrendType) => void;
}

const tabs: readonly { key: TrendType; label: string; caption: string }[] = [
  { key: 'shop', label: '店铺流量', caption: '今日流量' },
  { key: 'goods', label: '宝贝上传量', caption: '总上传量' },
];

/** The dark band at the top: the selected trend and its total. */
export const TrendHead = ({ type, total, isUp, onChoose }: Props) => {
  const tabIndex = tabs.findIndex(({ key }) => key === type);
  return (
    <View style={styles.band}>
      <CommonHeader
        untransparent
        pageName="店铺数据"
        backIconColor={Theme.color_background}
        style={styles.header}
        titleComponent={
          <TabSet tabs={tabs} index={tabIndex} onChange={(index) => onChoose(tabs[index]?.key ?? 'shop')}>
            <HeaderTabs tabWidth={100} isOnDark />
          </TabSet>
        }
        {...lightMenuHeader}
      />
      <View key={total} style={styles.row}>
        <Text style={styles.total}>{total ?? '--'}</Text>
        {type === 'shop' && Boolean(total) && (
          <View
            accessible
            aria-label={isUp ? '比昨天多' : '比昨天少'}
            role="img"
            style={[styles.arrow, !isUp && styles.turned]}
          >
            <ZIcon type={GLYPHS.sortUp} size={16} color={isUp ? Theme.color_hightlight : '#1890FF'} />
          </View>
        )}
      </View>
      <Text style={styles.caption}>{tabs[tabIndex]?.caption}</Text>
    </View>
  );
};

const styles = Theme.createStyle({
  band: { paddingBottom: 16, alignItems: 'center', backgroundColor: Theme.color_base_ },
  header: { width: '100%', backgroundColor: Theme.color_base_, borderBottomWidth: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  // Keeps the figure centred despite the arrow.
  arrow: { marginLeft: 4, marginRight: -20 },
  turned: { transform: [{ rotate: '180deg' }] },
  total: { fontSize: 40, lineHeight: 52, fontWeight: '700', color: Theme.color_background },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.color_theme_whiter },
});
