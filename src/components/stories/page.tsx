import { View } from 'react-native';
import { ErrorTip } from '../indicator/ErrorTip';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import { CommonHeader } from '../page/CommonHeader';
import { FooterIndicator } from '../page/FooterIndicator';
import { LoadingScreen } from '../page/LoadingScreen';
import { Placeholder } from '../page/Placeholder';
import { placeholderKinds, type PlaceholderType } from '../page/placeholderKinds';
import * as Theme from '../theme/Theme';
import type { Story } from './Story';

const share = <ZIcon type={GLYPHS.share} size={20} color={Theme.color_base_} label="分享" onPress={() => undefined} />;

export const stories: Story[] = [
  {
    title: '页头',
    render: () => (
      <View style={styles.headers}>
        <CommonHeader untransparent title="订单详情" stopNavigateBack headerRight={share} />
        <CommonHeader
          untransparent
          title="名字很长很长的档口在这里会被截断成一行"
          stopNavigateBack
          headerBackTitle=""
        />
        <View style={styles.picture}>
          <CommonHeader title="实力档口" stopNavigateBack headerBackTitle="返回" />
        </View>
        <View style={styles.tip}>
          <ErrorTip msg="网络状况不太好哦, 请稍后重试" />
        </View>
      </View>
    ),
  },
  {
    title: '加载',
    render: () => (
      <>
        <LoadingScreen type="footer" loadingInfo="正在加载" />
        <LoadingScreen type="footer" forceNormalLoading />
        <FooterIndicator loading info="加载更多" />
        <FooterIndicator allLoaded />
      </>
    ),
  },
  ...(Object.keys(placeholderKinds) as PlaceholderType[]).map((type) => ({
    title: `占位 · ${type}`,
    render: () => <Placeholder type={type} buttonOnPress={() => undefined} style={styles.placeholder} />,
  })),
];

const styles = Theme.createStyle({
  headers: { marginHorizontal: -16, backgroundColor: Theme.color_background_gray },
  picture: { height: 88 + Theme.TOP_OFFSET, marginVertical: 8, backgroundColor: Theme.companions.wine },
  tip: { height: 84 + Theme.TOP_OFFSET },
  placeholder: { flexGrow: 0, flexBasis: 'auto', height: 360 },
});
