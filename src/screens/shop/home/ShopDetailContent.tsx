import { createRef, type ReactElement } from 'react';
import { View, type Animated } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import { AutoSizeMode, ImageExtra } from '@/components/image/ImageExtra';
import { WaitingRows } from '@/components/skeleton/WaitingRows';
import { ScrollTabs } from '@/components/tabs/ScrollTabs';
import * as Theme from '@/components/theme/Theme';
import { EShopContentTab } from '@/framework/config/enums/goods';
import type { ParamsOf } from '@/framework/navigation/ScreenParams';
import { LongList } from '@/parts/list/LongList';
import { getStallPreview } from '@/parts/shop/openShop';
import { ShopStopNotice } from '@/parts/shop/ShopStopNotice';
import { tabTypesOf, type PageTab } from './contentTabs';
import type { StallCategory } from './fetchStallCategories';
import type { ShareProps } from './HeaderButtons';
import { openCategory } from './openCategory';
import { ShopCategoryList } from './ShopCategoryList';
import { ShopCategorySearchHeader } from './ShopCategorySearchHeader';
import { ShopContentTabNav } from './ShopContentTabNav';
import { ShopDescription } from './ShopDescription';
import { ShopGoodsList } from './ShopGoodsList';
import { ShopNormalHeader } from './ShopNormalHeader';
import { STALL_BLOCK_HEIGHT, TOP_ROW } from './sizes';
import { SpecialStallHeader } from './SpecialStallHeader';
import { isComplete, kindOf, type Stall } from './stallKind';
import { listOptions, TabScroll, type StallListProps } from './TabScroll';

interface Props {
  stall: Stall;
  params: ParamsOf<'ROUTES_SHOP_DETAIL'>;
  contentTab: EShopContentTab;
  categories?: readonly StallCategory[];
  share: ShareProps;
  onContentTabPress: (tab: EShopContentTab) => unknown;
  onContact: () => unknown;
  onSearch: () => void;
}

const { DESC, GOOD, NEW, CAT, STRENGTH_MERCHANT } = EShopContentTab;

const renderNothing = (): null => null;

/** The pages of a stall below their header. Those of a special stall share the header and collapse it when scrolled. */
export class ShopDetailContent extends SafeStateComp<Props, { pageX?: Animated.Value }> {
  override state: { pageX?: Animated.Value } = {};

  private tabScrolls = new Map<string, TabScroll>();
  private header = createRef<SpecialStallHeader>();

  private tabScrollOf(tab: EShopContentTab): TabScroll {
    const tabScroll = this.tabScrolls.get(tab) ?? new TabScroll();
    this.tabScrolls.set(tab, tabScroll);
    return tabScroll;
  }

  private listPropsOf(tab: EShopContentTab): StallListProps {
    return {
      tabScroll: this.tabScrollOf(tab),
      spaceAbove: kindOf(this.props.stall) && tab !== CAT ? STALL_BLOCK_HEIGHT : 0,
      onScroll: () => this.header.current?.updateFold(),
    };
  }

  private renderNotice() {
    // A list that led here knows that the stall is closed, but not for how long.
    const { service_num: serviceNum, shopExtend = {} } = this.props.stall;
    return <ShopStopNotice shopInfo={{ serviceNum, shopExtend }} />;
  }

  private renderFixed(tab: EShopContentTab, content: ReactElement) {
    return <LongList {...listOptions(this.listPropsOf(tab))} data={[]} renderItem={renderNothing} header={content} />;
  }

  private renderCategories() {
    const { stall, params, categories, onSearch } = this.props;
    return this.renderFixed(
      CAT,
      <ShopCategoryList
        categories={categories}
        onSearchBtnPress={kindOf(stall) ? undefined : onSearch}
        onItemPress={(choice) => openCategory(params, choice)}
      />,
    );
  }

  private renderPage(tab: PageTab): ReactElement {
    const { stall, params, onContact, onSearch } = this.props;
    const notice = kindOf(stall) && this.renderNotice();
    if (tab === CAT) return this.renderCategories();
    if (tab === DESC) {
      return this.renderFixed(
        tab,
        <>
          {notice}
          {isComplete(stall) ? (
            <ShopDescription shopDetailData={stall} onContact={onContact} />
          ) : (
            <WaitingRows height={48} lines={[52]} />
          )}
        </>,
      );
    }
    const { id, channel, sort, slouching_keyword } = params;
    return (
      <ShopGoodsList
        {...this.listPropsOf(tab)}
        {...{ channel, sort, notice }}
        scope={{ id, zdid: stall.zdid, slouching_keyword }}
        isNewest={tab === NEW}
        picture={getStallPreview(id)?.image}
        onSearchBtnPress={onSearch}
      />
    );
  }

  /** What a special stall shows beside the pages that one swipes through. */
  private renderBottomTab() {
    const { contentTab, stall } = this.props;
    if (contentTab === CAT) return <View style={styles.alone}>{this.renderCategories()}</View>;
    if (contentTab !== STRENGTH_MERCHANT) return null;
    const picture = (
      <ImageExtra
        source={stall.strength_img_app}
        label="实力商家"
        autoSizeMode={AutoSizeMode.height}
        style={styles.strength}
      />
    );
    return <View style={styles.alone}>{this.renderFixed(contentTab, picture)}</View>;
  }

  private renderHeader() {
    const { stall, contentTab, share, onContentTabPress, onContact, onSearch } = this.props;
    const kind = kindOf(stall);
    const nav = { tabTypes: tabTypesOf(kind), contentTab, pageX: this.state.pageX, onContentTabPress };
    if (!kind) {
      return (
        <>
          <ShopNormalHeader {...share} stall={stall} />
          {this.renderNotice()}
          <View style={styles.nav}>
            <ShopContentTabNav {...nav} />
          </View>
        </>
      );
    }
    if (contentTab === CAT) return <ShopCategorySearchHeader {...share} onSearch={onSearch} />;
    return (
      <SpecialStallHeader
        ref={this.header}
        {...share}
        {...{ stall, kind, nav, onContact }}
        tabScroll={this.tabScrollOf(contentTab)}
      />
    );
  }

  override render() {
    const { stall, contentTab, onContentTabPress } = this.props;
    const kind = kindOf(stall);
    const tabTypes = tabTypesOf(kind);
    const tabIndex = tabTypes.findIndex((tab) => tab === contentTab);
    return (
      <>
        {!kind && this.renderHeader()}
        <View style={[styles.body, kind && styles.belowRow]}>
          <ScrollTabs
            key={kind}
            tabIndex={tabIndex < 0 ? undefined : tabIndex}
            onTabChanged={(index) => void onContentTabPress(tabTypes[index] ?? GOOD)}
            getPageX={(pageX) => this.setStateSafely({ pageX })}
          >
            {tabTypes.map((tab) => (
              <View key={tab} style={styles.body}>
                {this.renderPage(tab)}
              </View>
            ))}
          </ScrollTabs>
          {kind && this.renderBottomTab()}
        </View>
        {kind && <View style={styles.floating}>{this.renderHeader()}</View>}
      </>
    );
  }
}

const styles = Theme.createStyle({
  nav: { ...Theme.borderStyle.border_bottom_shallow, backgroundColor: Theme.color_background },
  body: { flex: 1 },
  belowRow: { marginTop: TOP_ROW },
  floating: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  alone: { ...Theme.absoluteFillObject, backgroundColor: Theme.color_background_gray },
  strength: { width: Theme.SCREEN_WIDTH },
});
