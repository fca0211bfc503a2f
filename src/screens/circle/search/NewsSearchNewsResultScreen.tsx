import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import { HeaderSearchBand } from '@/components/search/HeaderSearchBand';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { PagedList } from '@/parts/list/PagedList';
import { NewsPostItem } from '@/parts/posts/NewsPostItem';
import { postShape, type ShownPost } from '@/parts/posts/PostPages';
import { VideoControls } from '@/parts/posts/VideoControls';
import { WaitingPosts } from '@/parts/posts/WaitingPosts';
import { PostSearchResults } from './PostSearchResults';

const back = (): void => Navigator.back();

/** The posts that a search has found. */
export default class NewsSearchNewsResultScreen extends SafeStateScreen<ScreenProps<'ROUTES_NEWS_SEARCH_NEWS_RESULT'>> {
  private isOwn = this.navigationParams.type === 'my';
  private keyword = this.navigationParams.keyword ?? '';
  private posts = new PostSearchResults({ keyword: this.keyword, isOwn: this.isOwn });
  private videos = new VideoControls();

  override componentDidMount(): void {
    this.subscribeToChanges('posts', this.posts.onPostsChange);
  }

  private renderPost = ({ item }: { item: ShownPost }) => (
    <NewsPostItem data={item} videoControls={this.videos} hiddenShop={this.isOwn} />
  );

  override render() {
    return (
      <Screen>
        <HeaderSearchBand
          type="tab"
          backButton="left"
          textInputProps={{ value: this.keyword, placeholder: '搜货号或商品名' }}
          onInputPress={back}
          style={styles.head}
        />
        <PagedList
          pages={this.posts}
          renderItem={this.renderPost}
          getItemType={postShape}
          topButtonStyle={styles.toTop}
          waiting={<WaitingPosts hiddenShop={this.isOwn} />}
          whenEmpty={{
            type: 'item',
            title: '暂无匹配的信息~',
            buttonText: '重新加载',
            buttonOnPress: () => void this.posts.refresh(),
          }}
        />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  head: { paddingRight: 16 },
  toTop: { bottom: 30 + Theme.IPHONE_X_LANDSCOPE },
});
