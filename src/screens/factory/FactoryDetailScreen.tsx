import { createRef } from 'react';
import { Animated, Image, View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '../../components/base/SafeStateScreen';
import { PressArea } from '../../components/form/PressArea';
import { ExtraButton } from '../../components/header/ExtraButton';
import { menuHeader } from '../../components/header/menuHeader';
import { GLYPHS } from '../../components/icon/GLYPHS';
import { ZIcon } from '../../components/icon/ZIcon';
import { ImageExtra } from '../../components/image/ImageExtra';
import { Toast } from '../../components/overlay/Toast';
import { LoadingScreen } from '../../components/page/LoadingScreen';
import { Placeholder } from '../../components/page/Placeholder';
import { Screen } from '../../components/page/Screen';
import { ScrollTabs } from '../../components/tabs/ScrollTabs';
import { ScrollTabsNav } from '../../components/tabs/ScrollTabsNav';
import * as Theme from '../../components/theme/Theme';
import default_img from '../../components/vosk-img/default_img.png';
import type { RequestError } from '../../framework/api/RequestError';
import { toRequestError } from '../../framework/api/toRequestError';
import { Navigator } from '../../framework/navigation/Navigator';
import type { FactoryDetail } from '../../framework/api/records/factory';
import { ROUTES } from '../../framework/navigation/routeNames';
import { shareFactory } from '../../parts/share/shareFactory';
import { LongList, type LongListRef } from '../../parts/list/LongList';
import { friendlyTipsForError } from '../../utils/common/friendlyTipsForError';
import { passLogin } from '../../utils/user/passLogin';
import { FactoryCases, FactoryStallGoods, type TabList } from './detail/FactoryCasesTab';
import { FactoryDetailHeader } from './detail/FactoryDetailHeader';
import { FactoryProfileTab } from './detail/FactoryProfileTab';
import { fetchFactory, type LoadedFactory } from './detail/fetchFactory';
import { BANNER_HEIGHT, HEAD_HEIGHT, TAB_BAR_HEIGHT } from './detail/headSizes';
import { showFactoryContacts } from './detail/showFactoryContacts';

interface State {
  isLoading: boolean;
  detail?: LoadedFactory;
  failure?: RequestError;
  /** The contacts have been loaded. */
  isShowFull: boolean;
  /** 0 the profile, 1 what it makes. */
  page: number;
}

const STALL = { key: 'dangkou', label: '商家档口' };
const pages = [
  { key: 'gongchang', label: '工厂简介' },
  { key: 'chanpin', label: '产品案例' },
];
const withStall = [STALL, ...pages];

const nothing = () => null;

/** A factory: who it is, what it makes, and how to reach it. */
export default class FactoryDetailScreen extends SafeStateScreen<ScreenProps<'ROUTES_FACTORY_DETAIL'>, State> {
  override state: State = { isLoading: true, isShowFull: false, page: 0 };

  /** One place for each page; the head follows the one in sight. */
  private offsets = [new Animated.Value(0), new Animated.Value(0)];
  private places = [0, 0];
  private lists = [createRef<LongListRef>(), createRef<LongListRef>()];
  /** The place in the row of tabs, in which the stall comes before the pages. */
  private tabX = new Animated.Value(0);

  override componentDidMount(): void {
    void this.load();
  }

  private load = async (): Promise<void> => {
    const { id } = this.navigationParams;
    this.setStateSafely({ isLoading: true, failure: undefined });
    try {
      const detail = id ? await fetchFactory(id) : undefined;
      this.tabX.setValue(detail?.isFlagship ? 1 : 0);
      this.setStateSafely({ isLoading: false, detail });
    } catch (error) {
      this.setStateSafely({ isLoading: false, failure: toRequestError(error) });
    }
  };

  private getFullInfo = async (): Promise<LoadedFactory | undefined> => {
    const { detail, isShowFull } = this.state;
    if (!detail || !(await passLogin())) return undefined;
    if (isShowFull) return detail;
    Toast.loading('加载中', 0);
    try {
      const full = await fetchFactory(detail.id, true);
      Toast.hide();
      if (full) this.setStateSafely({ detail: full, isShowFull: true });
      return full;
    } catch (error) {
      friendlyTipsForError(error, '获取工厂详情失败', true);
      return undefined;
    }
  };

  private onPressFullButton = async (): Promise<void> => {
    const full = await this.getFullInfo();
    if (full && !this.unmount) await showFactoryContacts(full);
  };

  private get firstPage(): number {
    return this.state.detail?.isFlagship ? 1 : 0;
  }

  private onTabPress = (tab: number): void => {
    const page = tab - this.firstPage;
    if (page >= 0) this.setStateSafely({ page });
    else Navigator.to(ROUTES.ROUTES_SHOP_DETAIL, { id: this.state.detail?.shopID ?? '' });
  };

  /** The head stays where it is: a page that comes into sight is scrolled as far as the head is folded. */
  private meetHead = (page: number): void => {
    const folded = Math.min(this.places[1 - page] ?? 0, BANNER_HEIGHT);
    const place = this.places[page] ?? 0;
    if (place < BANNER_HEIGHT ? place !== folded : folded < BANNER_HEIGHT) {
      this.places[page] = folded;
      this.offsets[page]?.setValue(folded);
      this.lists[page]?.current?.scrollTo(folded);
    }
  };

  private listOf = (page: number): TabList => ({
    ref: this.lists[page],
    animatedOffset: this.offsets[page],
    spaceAboveHeader: HEAD_HEIGHT,
    onScroll: ({ nativeEvent }) => (this.places[page] = Math.max(0, nativeEvent.contentOffset.y)),
  });

  private renderHead({ shopSignsSmallPhoto, isFlagship }: LoadedFactory) {
    const offset = this.offsets[this.state.page] ?? new Animated.Value(0);
    const translateY = offset.interpolate({
      inputRange: [0, BANNER_HEIGHT],
      outputRange: [0, -BANNER_HEIGHT],
      extrapolate: 'clamp',
    });
    return (
      <Animated.View pointerEvents="box-none" style={[styles.head, { transform: [{ translateY }] }]}>
        <View pointerEvents="none" style={styles.banner}>
          {shopSignsSmallPhoto ? (
            <ImageExtra
              useOriginal
              source={shopSignsSmallPhoto}
              loadingIndicatorSource={default_img}
              style={styles.sign}
            />
          ) : (
            <Image source={default_img} resizeMode="contain" style={styles.sign} />
          )}
        </View>
        <ScrollTabsNav
          tabList={isFlagship ? withStall : pages}
          pageX={this.tabX}
          defaultItemsActive={isFlagship ? [false, true] : [true]}
          onPress={this.onTabPress}
          style={styles.tabs}
          contentContainerStyle={styles.tabRow}
          itemStyle={styles.tab}
          itemTextStyle={styles.tabText}
          itemActiveTextStyle={styles.activeText}
          activeBarStyle={styles.underline}
          activeBarWrapperStyle={styles.underlinePlace}
        />
      </Animated.View>
    );
  }

  private renderPages(detail: LoadedFactory) {
    const { page, isShowFull } = this.state;
    return (
      <View style={styles.body}>
        <ScrollTabs
          tabIndex={page}
          onTabBeforeChange={this.meetHead}
          onTabChanged={(next) => this.setStateSafely({ page: next })}
          getPageX={(pageX) => pageX.addListener(({ value }) => this.tabX.setValue(value + this.firstPage))}
        >
          <LongList
            {...this.listOf(0)}
            data={[]}
            renderItem={nothing}
            header={
              <FactoryProfileTab
                detail={detail}
                isShowFull={isShowFull}
                handleGetFullInfo={this.getFullInfo}
                handleShowFullInfo={this.onPressFullButton}
              />
            }
          />
          {detail.isFlagship && detail.shopID ? (
            <FactoryStallGoods sid={detail.shopID} list={this.listOf(1)} />
          ) : (
            <FactoryCases cases={detail.cases} list={this.listOf(1)} />
          )}
        </ScrollTabs>
        {this.renderHead(detail)}
      </View>
    );
  }

  private share = async (factory: FactoryDetail): Promise<void> => {
    if (await passLogin()) await shareFactory(factory);
  };

  override render() {
    const { isLoading, detail, failure } = this.state;
    if (!detail) {
      return (
        <Screen headerTitle="工厂详情" headerProps={menuHeader}>
          {isLoading && <LoadingScreen />}
          {!isLoading && failure && (
            <Placeholder errorCode={failure.code} message={failure.msg} buttonOnPress={() => void this.load()} />
          )}
          {!isLoading && !failure && <Placeholder type="noData" title="工厂不存在 " />}
        </Screen>
      );
    }
    return (
      <Screen>
        <FactoryDetailHeader factory={detail}>
          <PressArea aria-label="分享" onPress={() => this.share(detail)} style={styles.share}>
            <ZIcon type={GLYPHS.share} size={20} color={Theme.color_base_} />
          </PressArea>
          <ExtraButton type="more" iconColor={Theme.color_base_} />
        </FactoryDetailHeader>
        {this.renderPages(detail)}
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  share: { padding: 8 },
  body: { flex: 1, overflow: 'hidden' },
  head: { position: 'absolute', top: 0, left: 0, width: Theme.SCREEN_WIDTH },
  banner: { height: BANNER_HEIGHT, backgroundColor: Theme.companions.picture_ground },
  sign: { width: Theme.SCREEN_WIDTH, height: BANNER_HEIGHT },
  tabs: { ...Theme.borderStyle.border_bottom_shallow, height: TAB_BAR_HEIGHT, backgroundColor: Theme.color_background },
  tabRow: { minWidth: '100%', justifyContent: 'space-around' },
  tab: { height: TAB_BAR_HEIGHT, paddingHorizontal: 16 },
  tabText: { fontSize: 16, color: Theme.color_secondary },
  activeText: { fontWeight: '700', color: Theme.color_theme_darker },
  underline: { width: 40, height: 4 },
  underlinePlace: { bottom: 4 },
});
