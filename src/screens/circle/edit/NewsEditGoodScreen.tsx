import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { NewsPostEditor } from './NewsPostEditor';

type Params = { sid?: number; gid?: number; gid_unique?: string; post_id?: string; editModel?: boolean };

/** The editor for new posts and for existing ones. */
export default class NewsEditGoodScreen extends SafeStateScreen<ScreenProps<'ROUTES_NEWS_EDIT_GOOD'>> {
  override render() {
    const { sid = 0, gid = 0, gid_unique, post_id, editModel } = (this.props.route?.params ?? {}) as Params;
    const origin = { sid, gid, gid_unique: String(gid_unique || ''), post_id };
    return (
      <Screen style={styles.page}>
        {/* The screen exists once: opened for another post, it starts over. */}
        <NewsPostEditor key={JSON.stringify(origin)} {...origin} editModel={Boolean(editModel)} />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({ page: { backgroundColor: Theme.color_background } });
