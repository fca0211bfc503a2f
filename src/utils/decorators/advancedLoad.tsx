import { createElement, type ComponentClass, type ReactElement, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { afterInteractions } from '@/components/base/afterInteractions';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { LoadingScreen } from '@/components/page/LoadingScreen';
import { Placeholder } from '@/components/page/Placeholder';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { DisplayMode } from './DisplayMode';

interface AdvancedLoadOptions<Props> {
  /** Loads into the Store, or wherever else the view reads from. */
  advancedLoader?: (props: Props) => unknown;
  loadingInfo?: string;
  /** Shown instead of the loading indicator. */
  waiting?: ReactElement;
  displayMode?: DisplayMode;
  /** By default only `FullScreen` shows a back button while loading. */
  showBackButton?: boolean;
  placeholderStyle?: StyleProp<ViewStyle>;
}

interface LoadState {
  isInit: boolean;
  loading: boolean;
  error: unknown;
}

type AnyView = (new (props: never) => object) | ((props: never) => ReactNode);
type WithOptions = { navigationOptions?: unknown };

const BackFrame = ({ children }: { children: ReactNode }) => (
  <View style={styles.page}>
    {children}
    <ZIcon
      type={GLYPHS.backFromFrame}
      label="返回"
      size={18}
      color={Theme.color_theme_darker}
      onPress={() => Navigator.back()}
      wrapperStyle={styles.back}
    />
  </View>
);

const load = <Props extends object>({
  advancedLoader,
  loadingInfo,
  waiting,
  displayMode = DisplayMode.CompatibleMode,
  showBackButton = displayMode === DisplayMode.FullScreen,
  placeholderStyle,
}: AdvancedLoadOptions<Props>) => {
  const isFullMode = displayMode !== DisplayMode.CompatibleMode;
  const hasHeader = isFullMode && displayMode !== DisplayMode.Area;

  return <V extends AnyView>(view: V): V => {
    class AdvancedLoad extends SafeStateComp<Props, LoadState> {
      static displayName = `advancedLoad(${view.name})`;
      static navigationOptions = (view as WithOptions).navigationOptions;

      override state: LoadState = { isInit: false, loading: false, error: false };

      private isLoading = false;

      override componentDidMount(): void {
        if (advancedLoader) void this.load();
      }

      private load = async (): Promise<void> => {
        if (this.isLoading) return;
        this.isLoading = true;
        await this.setStateSafelySync({ isInit: true, loading: true });
        try {
          await afterInteractions();
          await advancedLoader?.call(this, this.props);
          this.setStateSafely({ loading: false, error: false });
        } catch (error) {
          const { name, message, msg, code, stack } = (error ?? {}) as Error & { msg?: string; code?: number };
          console.log('页面数据加载失败', { name, message: message || msg, code, stack });
          this.setStateSafely({ loading: false, error: error ?? true });
        } finally {
          this.isLoading = false;
        }
      };

      private renderError() {
        const { code } = this.state.error as { code?: number };
        const placeholder = (
          <Placeholder
            type={isFullMode && code === undefined ? 'server' : undefined}
            errorCode={code}
            buttonOnPress={this.load}
            style={[styles.placeholder, placeholderStyle]}
            msgStyle={styles.message}
          />
        );
        if (hasHeader) return <Screen headerTitle="出错啦！">{placeholder}</Screen>;
        return showBackButton ? <BackFrame>{placeholder}</BackFrame> : placeholder;
      }

      override render() {
        const { isInit, loading, error } = this.state;
        if (loading || !isInit) {
          const loadingScreen = waiting ?? (
            <LoadingScreen type="screen" loadingInfo={loadingInfo} style={styles.loading} />
          );
          return showBackButton ? <BackFrame>{loadingScreen}</BackFrame> : loadingScreen;
        }
        return error ? this.renderError() : createElement(view as unknown as ComponentClass<Props>, this.props);
      }
    }
    (view as WithOptions).navigationOptions = undefined;
    return AdvancedLoad as unknown as V;
  };
};

/** Class decorator: loads what a view needs before it is rendered, with a retry button when that fails. */
export const advancedLoad = Object.assign(load, { DisplayMode });

const styles = Theme.createStyle({
  page: { flex: 1, width: Theme.SCREEN_WIDTH, backgroundColor: Theme.color_background_gray },
  back: { position: 'absolute', top: Theme.TOP_OFFSET, left: 0, width: 44, height: 44 },
  loading: { backgroundColor: Theme.color_background_gray },
  placeholder: { flex: 1 },
  message: { marginBottom: 16 },
});
