import { useEffect, useState } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { useStableHandler } from '@/components/form/useStableHandler';
import { Placeholder } from '@/components/page/Placeholder';
import { AutoSkeleton } from '@/components/skeleton/AutoSkeleton';
import { SpreadTabs } from '@/components/tabs/SpreadTabs';
import * as Theme from '@/components/theme/Theme';
import type { ValueOf } from '@/framework/config/enums/ValueOf';
import type { ResourceView } from '../loading/Resource';
import { useResource } from '../loading/useResource';
import { ChartDetailTable } from './ChartDetailTable';
import type { ChartProvider, ChartStall } from './ChartProvider';
import { daysBefore } from './daysOf';

export const ChartLoadState = { Normal: 0, Loading: 1, NoData: 2, Error: 3 } as const;
export type ChartLoadState = ValueOf<typeof ChartLoadState>;

export interface DateSelectConfig {
  title: string;
  /** The number of days. */
  type: number;
}

interface Props<Data extends { list: readonly unknown[] }> {
  provider: ChartProvider<Data>;
  shopInfo: ChartStall;
  isShowTab?: boolean;
  isShowTitle?: boolean;
  /** Shows the figures below the chart, in a list that scrolls by itself. */
  isShowDetail?: boolean;
  dateSelectConfigs?: readonly DateSelectConfig[];
  defaultDateSelectType?: number;
  onLoadStateChange?: (state: ChartLoadState) => void;
  chartStyles?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

const allDays = [7, 30, 60, 90].map((type): DateSelectConfig => ({ title: `${type}天`, type }));

const stateOf = <Data,>({ value, failure }: ResourceView<Data | null>): ChartLoadState => {
  if (value === undefined) return failure ? ChartLoadState.Error : ChartLoadState.Loading;
  return value === null ? ChartLoadState.NoData : ChartLoadState.Normal;
};

/** A chart of a stall's statistics for the last days. The provider loads and renders them. */
export const Chart = <Data extends { list: readonly unknown[] }>({
  provider,
  shopInfo,
  isShowTab,
  isShowTitle,
  isShowDetail,
  dateSelectConfigs: tabs = allDays,
  defaultDateSelectType = tabs[0]?.type ?? 7,
  onLoadStateChange,
  chartStyles,
  style,
}: Props<Data>) => {
  const [days, setDays] = useState(defaultDateSelectType);
  const figures = useResource(
    days,
    async () => {
      const { from, to } = daysBefore(days);
      return (await provider.getData(from, to, shopInfo)) ?? null;
    },
    // The statistics end with yesterday.
    { failureWords: `获取${provider.title}出错`, reloadAfter: 'overnight' },
  );
  const loadState = stateOf(figures);
  const notifyLoadState = useStableHandler(onLoadStateChange);
  useEffect(() => notifyLoadState(loadState), [notifyLoadState, loadState]);

  const renderDrawing = () => {
    if (figures.value) {
      return (
        <View key={days} style={chartStyles}>
          {provider.getChart(figures.value)}
        </View>
      );
    }
    const height = provider.heightOf(days);
    return (
      <View style={chartStyles}>
        <AutoSkeleton
          isShowSkeleton
          minWeight={50}
          maxWeight={100}
          row={Math.floor(height / 32) - 1}
          style={[styles.skeleton, { height }]}
        />
      </View>
    );
  };

  const renderContent = () => {
    if (loadState === ChartLoadState.NoData) return <Placeholder type="noData" title="暂无数据" />;
    if (loadState === ChartLoadState.Error)
      return (
        <Placeholder type="default" title="加载出错了" message="请稍后重试" buttonOnPress={() => figures.refresh()} />
      );
    if (!isShowDetail || !provider.toDetail) return renderDrawing();
    return (
      <ChartDetailTable
        key={days}
        detail={provider.toDetail(figures.value ?? undefined)}
        isLoading={loadState === ChartLoadState.Loading}
      >
        {renderDrawing()}
      </ChartDetailTable>
    );
  };

  return (
    <View style={[isShowDetail && styles.page, style]}>
      {isShowTab && (
        <SpreadTabs
          tabs={tabs.map(({ type, title }) => ({ key: type, name: title }))}
          chosen={days}
          onChoose={setDays}
        />
      )}
      {isShowTitle && (
        <Text style={styles.title}>
          {provider.title} <Text style={styles.span}>(近{days}天)</Text>
        </Text>
      )}
      {renderContent()}
    </View>
  );
};

const styles = Theme.createStyle({
  page: { flex: 1 },
  title: { ...Theme.commonStyles.top_view_title_bold, marginBottom: 12, fontWeight: '700' },
  span: { fontSize: 13, fontWeight: '400', color: Theme.color_secondary },
  // Room for the legend, which is shown below.
  skeleton: { paddingTop: 10, paddingBottom: 42 },
});
