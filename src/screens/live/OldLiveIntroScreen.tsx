import { Image, Text, View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { AutoSizeMode, ImageExtra } from '@/components/image/ImageExtra';
import { Placeholder } from '@/components/page/Placeholder';
import { Skeleton, SkeletonBlock, SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import icon_live_abstract from '@/components/vosk-img/icon_live_abstract.png';
import { ApiClient } from '@/framework/api/ApiClient';
import type { LiveDesc } from '@/framework/api/records/live';
import { PullScreen } from '@/parts/list/PullScreen';

const WIDTH = Theme.SCREEN_WIDTH - 32;
const PICTURE = Theme.SCREEN_WIDTH - 16;

const Waiting = () => (
  <SkeletonPage>
    <View style={styles.block}>
      <Skeleton>
        <SkeletonLine weights={60} style={styles.waitingTitle} />
        <View style={styles.desc}>
          <SkeletonLine weights={94} style={styles.waitingLine} />
          <SkeletonLine weights={70} style={styles.waitingLine} />
        </View>
      </Skeleton>
    </View>
    <SkeletonBlock style={[styles.picture, styles.waitingPicture]} />
  </SkeletonPage>
);

/** The introduction of a room that is live. */
export default class OldLiveIntroScreen extends PullScreen<'ROUTES_OLD_LIVE_INTRO', Partial<LiveDesc>> {
  protected override readonly title = '直播简介';
  protected override readonly failureWords = '获取直播简介失败';

  protected override readonly waiting = <Waiting />;

  protected override async fetch(): Promise<Partial<LiveDesc>> {
    return (await ApiClient.live.getLiveDesc({ id: Number(this.navigationParams.id) })).data ?? {};
  }

  protected override renderBody({ title, desc, imgs }: Partial<LiveDesc>) {
    if (!title && !desc && !imgs) return <Placeholder type="item" title="暂无相关数据" />;
    const pictures = (imgs ?? '').split(';;').filter(Boolean);
    return (
      <>
        {/* Nothing else here takes the focus, which the arrow keys need to scroll. */}
        <View accessible tabIndex={0} style={styles.block}>
          {pictures[0] && <ImageExtra source={pictures[0]} resizeMode="cover" style={styles.ground} />}
          <Image source={icon_live_abstract} style={styles.ribbon} />
          <View style={styles.head}>
            <ZIcon type={GLYPHS.live} size={20} color={Theme.color_theme} />
            <Text role="heading" numberOfLines={2} style={styles.title}>
              {title || '直播简介'}
            </Text>
          </View>
          <Text style={styles.desc}>{desc || '暂无简介'}</Text>
        </View>
        {pictures.map((picture, index) => (
          <ImageExtra
            key={`${index} ${picture}`}
            source={picture}
            autoSizeMode={AutoSizeMode.height}
            style={styles.picture}
          />
        ))}
        <View style={styles.end} />
      </>
    );
  }
}

const styles = Theme.createStyle({
  block: {
    width: WIDTH,
    margin: 16,
    padding: 16,
    paddingTop: 40,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: Theme.color_background,
  },
  ground: { ...Theme.absoluteFillObject, opacity: 0.1 },
  ribbon: { position: 'absolute', top: 0, left: 0, width: 60, height: 24 },
  head: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  title: { flex: 1, ...Theme.commonStyles.top_view_title_bold },
  desc: { minHeight: 128, marginTop: 12, ...Theme.commonStyles.font_base },
  picture: { width: PICTURE, marginHorizontal: 8, marginBottom: 8 },
  waitingTitle: { height: 22 },
  waitingLine: { height: 20 },
  waitingPicture: { height: PICTURE },
  end: { height: 0.2 * Theme.SCREEN_HEIGHT },
});
