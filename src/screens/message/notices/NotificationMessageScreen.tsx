import { Text, View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '../../../components/base/SafeStateScreen';
import { PressArea } from '../../../components/form/PressArea';
import { ExtraButton } from '../../../components/header/ExtraButton';
import { FooterIndicator } from '../../../components/page/FooterIndicator';
import { LoadingScreen } from '../../../components/page/LoadingScreen';
import { Placeholder } from '../../../components/page/Placeholder';
import { Screen } from '../../../components/page/Screen';
import * as Theme from '../../../components/theme/Theme';
import type { NotificationMessage } from '../../../framework/api/records/notice';
import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { LongList } from '../../../parts/list/LongList';
import { pagedState } from '../../../parts/list/pagedState';
import type { PagesView } from '../../../parts/list/Pages';
import { toastFailure } from '../../../utils/common/toastFailure';
import { showClearUnreadModal } from '../../../utils/message/clearUnread';
import { fetchMsgCaption, forgetLastFetch } from '../../../utils/message/fetchMsgCaption';
import { NoticePages } from './NoticePages';
import { NotificationMessageItem } from './NotificationMessageItem';
import { openNotice } from './openNotice';

interface State {
  view: PagesView<NotificationMessage>;
}

/** All notices of one kind, each leading to what it is about. */
export default class NotificationMessageScreen extends SafeStateScreen<
  ScreenProps<'ROUTES_NOTIFICATION_MESSAGE_PAGE'>,
  State
> {
  private type = this.navigationParams.type ?? '';
  private notices = new NoticePages(this.type, (view) => this.setStateSafely({ view }));
  private title = Store.get(STATEKEYS.MSG_CAPTION)?.find(({ msg_type }) => msg_type === this.type)?.text || '消息';

  override state: State = { view: this.notices.view };

  override componentDidMount(): void {
    void this.notices.refresh();
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.notices.stop();
  }

  private refresh = async (): Promise<void> => {
    const failure = await this.notices.refresh();
    if (failure && this.notices.view.rows.length > 0) toastFailure(failure, '加载通知失败');
  };

  /** The counts follow once the platform has noted what was read. */
  private markRead = async (notice: NotificationMessage): Promise<void> => {
    if (notice.status) return;
    await this.notices.markRead(notice);
    forgetLastFetch();
    await fetchMsgCaption({ isQuiet: true });
  };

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
          onPress={() => showClearUnreadModal(this.type, this.refresh)}
        >
          <Text style={Theme.commonStyles.headBtnColor}>标为已读</Text>
        </PressArea>
        <ExtraButton type="more" iconColor={Theme.color_base_} />
      </View>
    );
  }

  override render() {
    const { view } = this.state;
    const state = pagedState({
      pages: this.notices,
      view,
      onRefresh: this.refresh,
      waiting: <LoadingScreen />,
      whenEmpty: <Placeholder type="order" title="暂无相关消息，下拉刷新" titleStyle={styles.empty} />,
    });
    const { isLoadingMore, isAllLoaded, rows } = view;
    return (
      <Screen
        headerTitle={this.title}
        headerProps={{ headerRight: this.renderTools(), headerRightWrapperStyle: styles.headerRight }}
      >
        <LongList
          {...state}
          data={rows}
          renderItem={this.renderRow}
          keyExtractor={({ id }) => String(id)}
          footer={
            state.footer ?? (
              <FooterIndicator
                loading={isLoadingMore}
                allLoaded={isAllLoaded && rows.length > 0}
                allLoadedInfo="没有更多消息"
              />
            )
          }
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
