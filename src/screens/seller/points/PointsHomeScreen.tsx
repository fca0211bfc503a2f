import { useState } from 'react';
import { Text, View } from 'react-native';
import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { PressArea } from '@/components/form/PressArea';
import { ExtraButton } from '@/components/header/ExtraButton';
import { Screen } from '@/components/page/Screen';
import { Skeleton, SkeletonBlock } from '@/components/skeleton/Skeleton';
import { TabSet } from '@/components/tabs/TabSet';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { LoadMoreFailed } from '@/parts/list/LoadMoreFailed';
import { PagedList } from '@/parts/list/PagedList';
import { ownStall } from '@/parts/points/ownStall';
import { usePoints } from '@/parts/points/usePoints';
import { ExchangeTabs } from './ExchangeTabs';
import { LevelCard } from './level/LevelCard';
import { useLevels } from './level/useLevels';
import { advertSlots } from './offers/advertSlots';
import { confirmExchange } from './offers/confirmExchange';
import { gifts } from './offers/gifts';
import type { Offer } from './offers/Offer';
import { OfferPages } from './offers/OfferPages';
import { OfferRow, WaitingOffers } from './offers/OfferRow';

const tabs = [
  { key: 'ads', label: '广告兑换' },
  { key: 'gifts', label: '礼品卡劵' },
];

const firstTab = (): number => (Store.get(STATEKEYS.POINTS_DEFAULT_TAB)?.defaultTab?.app === 'giftExchange' ? 1 : 0);

/** A stall's points and what they can be exchanged for. */
export default function PointsHomeScreen({ route }: ScreenProps<'ROUTES_POINTS_HOME'>) {
  const sid = Number(route?.params?.shopId);
  const { points, hasFailed, load: loadPoints } = usePoints(sid);
  const { levels, loadLevels } = useLevels();
  const [tab, setTab] = useState(firstTab);
  const [isTipShown, setTipShown] = useState(false);
  const [slotPages] = useState(() => new OfferPages(advertSlots, sid));
  const [giftPages] = useState(() => new OfferPages(gifts, sid));
  const offers = tab === 0 ? slotPages : giftPages;
  const { kind } = offers;

  const startExchange = async (offer: Offer): Promise<void> => {
    const loadedPoints = points ?? (await loadPoints());
    if (loadedPoints) confirmExchange({ shopId: sid, offers, offer, loadPoints }, loadedPoints);
  };

  const hideTip = (): boolean => {
    if (isTipShown) setTipShown(false);
    return false;
  };

  const renderPoints = () => {
    if (points)
      return (
        <LevelCard
          name={ownStall(sid)?.shop_name ?? ''}
          points={points}
          levels={levels}
          isTipShown={isTipShown}
          onTip={() => setTipShown(!isTipShown)}
        />
      );
    if (hasFailed) return <LoadMoreFailed onRetry={() => void loadPoints()} />;
    return (
      <Skeleton>
        <SkeletonBlock style={styles.waiting} />
      </Skeleton>
    );
  };

  return (
    <Screen
      headerTitle="积分中心"
      headerProps={{
        headerRight: (
          <>
            <PressArea onPress={() => Navigator.to('ROUTES_POINTS_DETAILS', { shopId: sid })} style={styles.changes}>
              <Text style={[Theme.commonStyles.headBtnColor, Theme.isEnlarged && styles.twoLines]}>变动明细</Text>
            </PressArea>
            <ExtraButton type="more" iconColor={Theme.color_base_} />
          </>
        ),
        headerRightWrapperStyle: styles.headerRight,
      }}
    >
      <View onStartShouldSetResponderCapture={hideTip} style={styles.page}>
        <TabSet tabs={tabs} index={tab} onChange={setTab}>
          <PagedList
            pages={offers}
            header={
              <View style={styles.head}>
                {renderPoints()}
                <ExchangeTabs
                  onMyAds={() => Navigator.to('ROUTES_POINTS_MY_ADS', { shopId: sid, siteId: ownStall(sid)?.zdid })}
                />
              </View>
            }
            onRefresh={() => Promise.all([loadPoints(), loadLevels(), offers.refresh()])}
            renderItem={({ item }) => (
              <OfferRow
                offer={item}
                unit={kind.unit}
                onCount={(count) => offers.setCount(item, count)}
                onExchange={() => startExchange(item)}
              />
            )}
            waiting={<WaitingOffers />}
            whenEmpty={{ type: 'item', title: kind.emptyText, buttonOnPress: () => void offers.refresh() }}
            placeholderStyle={styles.placeholder}
          />
        </TabSet>
      </View>
    </Screen>
  );
}

const styles = Theme.createStyle({
  headerRight: { paddingHorizontal: 0 },
  changes: { height: 44, justifyContent: 'center' },
  // Narrow, to leave room for the title.
  twoLines: { width: 28, lineHeight: 16 },
  page: { flex: 1 },
  head: { zIndex: 1 },
  waiting: { width: 'auto', height: 188, margin: 12, marginHorizontal: 16, borderRadius: 12 },
  placeholder: { minHeight: 320 },
});
