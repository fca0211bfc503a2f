import { Text, View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { PressArea } from '@/components/form/PressArea';
import { ExtraButton } from '@/components/header/ExtraButton';
import { Screen } from '@/components/page/Screen';
import { WaitingRows } from '@/components/skeleton/WaitingRows';
import * as Theme from '@/components/theme/Theme';
import type { NotificationMessage } from '@/framework/api/records/notice';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { PagedList } from '@/parts/list/PagedList';
import { showClearUnreadModal } from '@/utils/message/clearUnread';
import { fetchMsgCaption, clearLastFetch } from '@/utils/message/fetchMsgCaption';
import { NoticePages } from './NoticePages';
import { NotificationMessageItem } from './NotificationMessageItem';
import { openNotice } from './openNotice';

const refreshCounts = async (): Promise<void> => {
  clearLastFetch();
  await fetchMsgCaption({ isSilent: true });
};

/** All notices of one kind, each leading to what it is about. */
export default class NotificationMessageScreen extends SafeStateScreen<
  ScreenProps<'ROUTES_NOTIFICATION_MESSAGE_PAGE'>
> {
  private type = this.navigationParams.type ?? '';
  private notices = new NoticePages(this.type);
  private title = Store.get(STATEKEYS.MSG_CAPTION)?.find(({ msg_type }) => msg_type === this.type)?.text || '消息';

  /** Reloads the unread counts once the notice is marked on the server. */
  private markRead = async (notice: NotificationMessage): Promise<void> => {
    if (notice.status) return;
    await this.notices.markRead(notice);
    await refreshCounts();
  };

  /** "标为已读" goes by the counts. */
  private refresh = (): Promise<unknown> => Promise.all([this.notices.refresh(), refreshCounts()]);

  private renderRow = ({ item }: { item: NotificationMessage }) => (
    <NotificationMessageItem
      notice={item}
      onPress={() => {
        void this.markRead(item);
        return openNotice(item);
      }}
    />
  );

  private renderTools() {
    return (
      <View style={styles.tools}>
        <PressArea
          hitSlop={{ top: 12, bottom: 12, left: 8 }}
          onPress={() => showClearUnreadModal(this.type, () => this.notices.refresh())}
        >
          <Text style={Theme.commonStyles.headBtnColor}>标为已读</Text>
        </PressArea>
        <ExtraButton type="more" iconColor={Theme.color_base_} />
      </View>
    );
  }

  override render() {
    return (
      <Screen
        headerTitle={this.title}
        headerProps={{ headerRight: this.renderTools(), headerRightWrapperStyle: styles.headerRight }}
      >
        <PagedList
          pages={this.notices}
          onRefresh={this.refresh}
          renderItem={this.renderRow}
          waiting={<WaitingRows height={75} lines={[36, 84]} />}
          whenEmpty={{ type: 'order', title: '暂无相关消息，下拉刷新', titleStyle: styles.empty }}
          endWords="没有更多消息"
        />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  headerRight: { paddingHorizontal: 0 },
  tools: { flexDirection: 'row', alignItems: 'center' },
  empty: { maxWidth: 240 },
});
