import { Animated, Image, View } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import { ImageExtra } from '@/components/image/ImageExtra';
import { ScrollTabs } from '@/components/tabs/ScrollTabs';
import { ScrollTabsNav } from '@/components/tabs/ScrollTabsNav';
import * as Theme from '@/components/theme/Theme';
import default_img from '@/components/vosk-img/default_img.png';
import { Navigator } from '@/framework/navigation/Navigator';
import { CollapsingHeader } from '@/parts/list/CollapsingHeader';
import { LongList, type LongListOptions } from '@/parts/list/LongList';
import { FactoryCases, FactoryStallGoods } from './FactoryCasesTab';
import { FactoryProfileTab } from './FactoryProfileTab';
import type { LoadedFactory } from './fetchFactory';
import { BANNER_HEIGHT, HEAD_HEIGHT, TAB_BAR_HEIGHT } from './headSizes';

interface Props {
  detail: LoadedFactory;
  /** The contacts have been loaded. */
  isShowFull: boolean;
  getFullInfo: () => Promise<LoadedFactory | undefined>;
  onContact: () => Promise<void>;
}

const STALL = { key: 'dangkou', label: '商家档口' };
const pages = [
  { key: 'gongchang', label: '工厂简介' },
  { key: 'chanpin', label: '产品案例' },
];
const withStall = [STALL, ...pages];

const renderNothing = () => null;

/** The two pages of a factory, below a header that collapses when either of them is scrolled. */
export class FactoryPages extends SafeStateComp<Props, { page: number }> {
  /** 0 the profile, 1 what it makes. */
  override state = { page: 0 };

  private head = new CollapsingHeader(BANNER_HEIGHT);
  /** The position of the highlight in the row of tabs, where the stall's tab comes before the pages. */
  private tabX = new Animated.Value(this.firstPage);

  private get firstPage(): number {
    return this.props.detail.isFlagship ? 1 : 0;
  }

  override componentDidMount(): void {
    this.addCleanup(() => this.head.stop());
  }

  private onTabPress = (tab: number): void => {
    const page = tab - this.firstPage;
    if (page >= 0) this.setStateSafely({ page });
    else Navigator.to('ROUTES_SHOP_DETAIL', { id: this.props.detail.shopID ?? 0 });
  };

  private onPageChange = (page: number): void => this.setStateSafely({ page }, () => this.head.show(String(page)));

  private listProps = (page: number): LongListOptions => ({
    ...this.head.listOptionsOf(String(page)),
    spaceAboveHeader: HEAD_HEIGHT,
  });

  private renderHead() {
    const { shopSignsSmallPhoto, isFlagship } = this.props.detail;
    const translateY = this.head.scrollY.interpolate({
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

  override render() {
    const { detail, isShowFull, getFullInfo, onContact } = this.props;
    return (
      <View style={styles.body}>
        <ScrollTabs
          tabIndex={this.state.page}
          onTabChanged={this.onPageChange}
          getPageX={(pageX) => pageX.addListener(({ value }) => this.tabX.setValue(value + this.firstPage))}
        >
          <LongList
            {...this.listProps(0)}
            data={[]}
            renderItem={renderNothing}
            header={
              <FactoryProfileTab
                detail={detail}
                isShowFull={isShowFull}
                handleGetFullInfo={getFullInfo}
                handleShowFullInfo={onContact}
              />
            }
          />
          {detail.isFlagship && detail.shopID ? (
            <FactoryStallGoods sid={detail.shopID} list={this.listProps(1)} />
          ) : (
            <FactoryCases cases={detail.cases} list={this.listProps(1)} />
          )}
        </ScrollTabs>
        {this.renderHead()}
      </View>
    );
  }
}

const styles = Theme.createStyle({
  body: { flex: 1, overflow: 'hidden' },
  head: { position: 'absolute', top: 0, left: 0, width: Theme.SCREEN_WIDTH },
  banner: { height: BANNER_HEIGHT, backgroundColor: Theme.companions.picture_ground },
  sign: { width: Theme.SCREEN_WIDTH, height: BANNER_HEIGHT },
  tabs: { ...Theme.borderStyle.border_bottom_shallow, height: TAB_BAR_HEIGHT, backgroundColor: Theme.color_background },
  tabRow: { flexGrow: 1, justifyContent: 'space-around' },
  tab: { height: TAB_BAR_HEIGHT, paddingHorizontal: 16 },
  tabText: { fontSize: 16, color: Theme.color_secondary },
  activeText: { fontWeight: '700', color: Theme.color_theme_darker },
  underline: { width: 40, height: 4 },
  underlinePlace: { bottom: 4 },
});
