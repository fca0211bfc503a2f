import { Text, View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { PressArea } from '@/components/form/PressArea';
import { CommonHeader } from '@/components/page/CommonHeader';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { ViewerPages } from '@/components/viewer/ViewerPages';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { getOrderKey, getSelected, isFull, toggle, type Media } from './media/selection';
import { SelectionBadge } from './media/SelectionBadge';

interface FooterProps {
  type: Media;
  /** The selected value of the current page: a picture's or a video's address. */
  value: string;
  noOrder?: boolean;
}

const NewsSwiperFooter = ({ type, value, noOrder }: FooterProps) => {
  useStored(STATEKEYS.NEWS_POST_NEWS_SELECTED_IMAGE);
  useStored(STATEKEYS.NEWS_POST_NEWS_SELECTED_VIDEO);
  const orderKey = getOrderKey(getSelected(type), value);
  return (
    <View style={styles.footer}>
      <PressArea
        role="checkbox"
        aria-checked={orderKey !== ''}
        aria-label="选择"
        hitSlop={14}
        onPress={() => toggle(type, value)}
      >
        <SelectionBadge orderKey={orderKey} onlySelected={noOrder} disabled={!orderKey && isFull(type)} />
      </PressArea>
      <PressArea hitSlop={12} onPress={() => Navigator.back()} style={styles.done}>
        <Text style={styles.doneName}>完成</Text>
      </PressArea>
    </View>
  );
};

/** What can go into a post, as large as the screen. */
export default class NewsEditGoodImageSwiperScreen extends SafeStateScreen<
  ScreenProps<'ROUTES_NEWS_EDIT_GOOD_IMAGE_SWIPER'>
> {
  override componentDidMount(): void {
    this.props.navigation?.setOptions({ gestureEnabled: false });
  }

  override render() {
    const { imgUrls = [], type = 'image', videoUrls = [], initIndex = 0, noOrder } = this.navigationParams;
    const values = type === 'video' ? videoUrls : imgUrls.map(({ url }) => url);
    return (
      <Screen barStyle="light-content" style={styles.page}>
        <ViewerPages
          imageUrls={imgUrls}
          index={initIndex}
          onClose={() => Navigator.back()}
          renderFooter={(index) => <NewsSwiperFooter type={type} value={values[index] ?? ''} noOrder={noOrder} />}
        />
        <CommonHeader pageName="选择图片" />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  page: { backgroundColor: '#222222' },
  footer: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  done: {
    width: 54,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: Theme.color_theme,
  },
  doneName: { fontSize: 12, lineHeight: 16, color: Theme.color_background },
});
