import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { HtmlPage } from '@/components/web/HtmlPage';
import { videoPage } from './videoPage';

type Props = ScreenProps<'ROUTES_VIDEO_PLAYER_WEBVIEW'>;

/** Plays a video in a page, for phones whose own player fails on it. */
export default class VideoPlayerWebviewScreen extends SafeStateScreen<Props> {
  override render() {
    const { url = '', poster, title } = this.navigationParams;
    return (
      <Screen
        headerTransparent
        headerTitle={title}
        headerProps={{ style: styles.header, titleStyle: styles.title }}
        barStyle="light-content"
        style={styles.page}
      >
        <HtmlPage
          source={{ html: videoPage(url, poster) }}
          allowsFullscreenVideo
          allowsInlineMediaPlayback
          mediaPlaybackRequiresUserAction={false}
          style={styles.video}
        />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  page: { backgroundColor: '#000000' },
  header: { position: 'relative', width: Theme.SCREEN_WIDTH, backgroundColor: Theme.color_theme_darker },
  title: { color: Theme.color_background },
  video: { flex: 1, width: '100%', backgroundColor: '#000000' },
});
