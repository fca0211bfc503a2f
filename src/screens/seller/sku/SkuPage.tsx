import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { HeaderButton } from '../../../components/header/HeaderButton';
import { ImageExtra } from '../../../components/image/ImageExtra';
import { Placeholder } from '../../../components/page/Placeholder';
import { Screen } from '../../../components/page/Screen';
import { AutoSkeleton } from '../../../components/skeleton/AutoSkeleton';
import * as Theme from '../../../components/theme/Theme';

interface Props {
  headerTitle: string;
  picture?: string;
  title?: string;
  /** Absent until they have come. */
  skuCount?: number;
  hasFailed: boolean;
  onReload: () => unknown;
  /** "批量设置" */
  onBatch: () => void;
  /** A row for each colour and size. */
  children: ReactNode;
  foot?: ReactNode;
}

/** A goods of the stall's own with something to change for each colour and size. */
export const SkuPage = (props: Props) => {
  const { headerTitle, picture, title, skuCount, hasFailed, onReload, onBatch, children, foot } = props;
  const hasRows = !hasFailed && Boolean(skuCount);
  const renderRows = (): ReactNode => {
    if (hasFailed) {
      return (
        <Placeholder
          type="item"
          title="获取数据失败"
          buttonText="刷新试试"
          buttonOnPress={() => void onReload()}
          style={styles.instead}
        />
      );
    }
    if (skuCount === undefined) {
      return <AutoSkeleton isShowSkeleton row={8} minWeight={30} maxWeight={60} style={styles.waiting} />;
    }
    return hasRows ? children : <Placeholder type="item" title="暂无颜色尺码" style={styles.instead} />;
  };
  return (
    <Screen
      headerTitle={headerTitle}
      headerProps={{
        headerRight: hasRows && <HeaderButton onPress={onBatch}>批量设置</HeaderButton>,
        style: Theme.borderStyle.border_bottom_shallow,
      }}
    >
      <ScrollView bounces={false} contentContainerStyle={styles.page}>
        <View style={styles.goods}>
          <ImageExtra source={picture} resizeMode="cover" style={styles.picture} />
          <Text numberOfLines={Theme.nameLines} style={styles.title}>
            {title}
          </Text>
        </View>
        <View style={styles.rows}>{renderRows()}</View>
      </ScrollView>
      {hasRows && foot}
    </Screen>
  );
};

const PICTURE = Theme.snug(56);

const styles = Theme.createStyle({
  page: { flexGrow: 1 },
  goods: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 8,
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: Theme.color_background,
  },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 8 },
  title: { flex: 1, marginLeft: 12, fontSize: 14, lineHeight: 20, color: Theme.color_theme_darker },
  rows: { flexGrow: 1, backgroundColor: Theme.color_background },
  instead: { minHeight: 360 },
  waiting: { height: 8 * 52, paddingVertical: 20, paddingHorizontal: 16 },
});
