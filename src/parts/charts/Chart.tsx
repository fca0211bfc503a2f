import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { SafeStateComp } from '../../components/base/SafeStateComp';
import { Placeholder } from '../../components/page/Placeholder';
import { AutoSkeleton } from '../../components/skeleton/AutoSkeleton';
import { SpreadTabs } from '../../components/tabs/SpreadTabs';
import * as Theme from '../../components/theme/Theme';
import type { ValueOf } from '../../framework/config/enums/ValueOf';
import { toastFailure } from '../../utils/common/toastFailure';
import { ChartDetailTable } from './ChartDetailTable';
import type { ChartProvider, ChartStall } from './ChartProvider';
import { daysBefore } from './daysOf';

export const ChartLoadState = { Normal: 0, Loading: 1, NoData: 2, Error: 3 } as const;
export type ChartLoadState = ValueOf<typeof ChartLoadState>;

export interface DateSelectConfig {
  title: string;
  /** How many days. */
  type: number;
}

interface Props<Data extends { list: readonly unknown[] }> {
  provider: ChartProvider<Data>;
  shopInfo: ChartStall;
  isShowTab?: boolean;
  isShowTitle?: boolean;
  /** Below the chart its figures, in a list that scrolls by itself. */
  isShowDetail?: boolean;
  dateSelectConfigs?: readonly DateSelectConfig[];
  defaultDateSelectType?: number;
  onLoadStateChange?: (state: ChartLoadState) => void;
  chartStyles?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

interface State<Data> {
  loadState: ChartLoadState;
  data?: Data;
  days: number;
}

const allDays = [7, 30, 60, 90].map((type): DateSelectConfig => ({ title: `${type}天`, type }));

/** A stall's statistics of the last days, whatever they are: the provider fetches and draws them. */
export class Chart<Data extends { list: readonly unknown[] }> extends SafeStateComp<Props<Data>, State<Data>> {
  override state: State<Data> = {
    loadState: ChartLoadState.Loading,
    days: this.props.defaultDateSelectType ?? this.tabs[0]?.type ?? 7,
  };

  /** Only the latest answer counts. */
  private run = 0;

  private get tabs(): readonly DateSelectConfig[] {
    return this.props.dateSelectConfigs ?? allDays;
  }

  override componentDidMount(): void {
    void this.load(this.state.days);
    // They end with yesterday.
    this.reloadAfter('overnight', this.reload);
  }

  private enter(loadState: ChartLoadState, more?: Pick<State<Data>, 'data'>): void {
    this.setStateSafely({ ...this.state, ...more, loadState });
    this.props.onLoadStateChange?.(loadState);
  }

  private async show(run: number, days: number): Promise<void> {
    const { provider, shopInfo } = this.props;
    const { from, to } = daysBefore(days);
    const data = await provider.getData(from, to, shopInfo);
    if (run === this.run) this.enter(data ? ChartLoadState.Normal : ChartLoadState.NoData, { data });
  }

  private reload = (): Promise<void> => this.show((this.run += 1), this.state.days);

  private load = async (days: number): Promise<void> => {
    const { provider } = this.props;
    const run = (this.run += 1);
    this.enter(ChartLoadState.Loading);
    try {
      await this.show(run, days);
    } catch (error) {
      if (run !== this.run || this.unmount) return;
      toastFailure(error, `获取${provider.title}出错`);
      this.enter(ChartLoadState.Error);
    }
  };

  private choose = (days: number): void => this.setStateSafely({ days }, () => void this.load(days));

  private renderDrawing() {
    const { provider, chartStyles } = this.props;
    const { loadState, data, days } = this.state;
    if (loadState !== ChartLoadState.Normal || !data) {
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
    }
    return (
      <View key={days} style={chartStyles}>
        {provider.getChart(data)}
      </View>
    );
  }

  private renderContent() {
    const { provider, isShowDetail } = this.props;
    const { loadState, data, days } = this.state;
    if (loadState === ChartLoadState.NoData) return <Placeholder type="noData" title="暂无数据" />;
    if (loadState === ChartLoadState.Error)
      return (
        <Placeholder
          type="default"
          title="加载出错了"
          message="请稍后重试"
          buttonOnPress={() => void this.load(days)}
        />
      );
    if (!isShowDetail || !provider.toDetail) return this.renderDrawing();
    const isLoading = loadState === ChartLoadState.Loading;
    return (
      <ChartDetailTable key={days} detail={provider.toDetail(isLoading ? undefined : data)} isLoading={isLoading}>
        {this.renderDrawing()}
      </ChartDetailTable>
    );
  }

  override render() {
    const { provider, isShowTab, isShowTitle, isShowDetail, style } = this.props;
    const { days } = this.state;
    return (
      <View style={[isShowDetail && styles.page, style]}>
        {isShowTab && (
          <SpreadTabs
            tabs={this.tabs.map(({ type, title }) => ({ key: type, name: title }))}
            chosen={days}
            onChoose={this.choose}
          />
        )}
        {isShowTitle && (
          <Text style={styles.title}>
            {provider.title} <Text style={styles.span}>(近{days}天)</Text>
          </Text>
        )}
        {this.renderContent()}
      </View>
    );
  }
}

const styles = Theme.createStyle({
  page: { flex: 1 },
  title: { ...Theme.commonStyles.top_view_title_bold, marginBottom: 12, fontWeight: '700' },
  span: { fontSize: 13, fontWeight: '400', color: Theme.color_secondary },
  // The legend will stand below.
  skeleton: { paddingTop: 10, paddingBottom: 42 },
});
