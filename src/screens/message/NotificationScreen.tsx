import { Deferred } from '@/components/base/Deferred';
import { SafeStateScreen, type NavigationScreenProps } from '@/components/base/SafeStateScreen';
import { menuHeader } from '@/components/header/menuHeader';
import { Placeholder } from '@/components/page/Placeholder';
import { Screen } from '@/components/page/Screen';
import { WaitingRows } from '@/components/skeleton/WaitingRows';
import type { MsgCaption } from '@/framework/api/records/notice';
import { Navigator } from '@/framework/navigation/Navigator';
import { userEvents } from '@/framework/session/userEvents';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { LongList } from '@/parts/list/LongList';
import { toastFailure } from '@/utils/common/toastFailure';
import { updateChatCaption } from '@/utils/im/chatCaptions';
import { renewChatLogin } from '@/utils/im/chatLogin';
import { deleteConversation } from '@/utils/im/conversations';
import { updateCustomerServiceUrls } from '@/utils/message/customerService';
import { fetchMsgCaption } from '@/utils/message/fetchMsgCaption';
import { ensureLogin } from '@/utils/user/ensureLogin';
import { MessageRow } from './tab/MessageRow';
import { openMessages } from './tab/openMessages';
import { TopMenus } from './tab/TopMenus';

interface State {
  isLoading: boolean;
  /** Refreshed by a pull, which shows the indicator. */
  isPulled: boolean;
}

const deleteChat = async ({ conversation }: MsgCaption): Promise<void> => {
  if (!conversation) return;
  try {
    await deleteConversation(conversation.conversationID);
    updateChatCaption(conversation.conversationID, () => []);
  } catch (error) {
    toastFailure(error, '删除失败');
  }
};

const renderRow = ({ item }: { item: MsgCaption }) => (
  <MessageRow caption={item} onPress={() => openMessages(item)} onDelete={() => deleteChat(item)} />
);

/** Several chats can have the same name; each kind of notices has only one entry. */
const keyOf = ({ msg_type, conversation }: MsgCaption): string => conversation?.conversationID ?? msg_type;

/** The message centre, as a tab and as a page above others: every kind of notices, and every chat. */
@Store.connect(STATEKEYS.MSG_CAPTION)
export default class NotificationScreen extends SafeStateScreen<NavigationScreenProps, State> {
  override state: State = { isLoading: true, isPulled: false };

  private loading?: Promise<void>;

  /** As a tab it has no back button. */
  private isTab = (Navigator.getNavigationState().routes?.length ?? 1) === 1;

  override componentDidMount(): void {
    void this.refresh();
    void this.refreshSignedIn();
    this.reloadAfterAway('5 minutes', this.reload);
    this.addCleanup(userEvents.on('userCleared', () => void this.refreshForGuest()));
  }

  /** Guests are led to the login. */
  private refreshSignedIn = async (): Promise<void> => {
    if (!(await ensureLogin())) return;
    await Navigator.checkTransition();
    void this.refresh();
  };

  /** After a sign-out only the platform's notices are shown. */
  private refreshForGuest = async (): Promise<void> => {
    this.setStateSafely({ isLoading: true });
    await fetchMsgCaption({ isSilent: true });
    this.setStateSafely({ isLoading: false });
  };

  /** The app's badges load the notices at its start; this reloads them when the tab is opened again. */
  private reload = async (): Promise<void> => {
    this.renewChats();
    await fetchMsgCaption({ isSilent: true });
  };

  private refresh = (): Promise<void> => {
    this.loading ??= this.load().finally(() => (this.loading = undefined));
    return this.loading;
  };

  /** A successful chat login loads the conversations. */
  private renewChats = (): void => void renewChatLogin(() => this.props.navigation?.isFocused() !== false);

  private load = async (): Promise<void> => {
    this.renewChats();
    this.setStateSafely({ isLoading: true });
    try {
      await Promise.all([fetchMsgCaption(), updateCustomerServiceUrls()]);
    } catch (error) {
      toastFailure(error, '刷新失败');
    }
    this.setStateSafely({ isLoading: false });
  };

  private onPull = async (): Promise<void> => {
    this.setStateSafely({ isPulled: true });
    await this.refresh();
    this.setStateSafely({ isPulled: false });
  };

  override render() {
    const { isLoading, isPulled } = this.state;
    const captions = Store.get(STATEKEYS.MSG_CAPTION) ?? [];
    return (
      <Screen headerTitle="消息" headerProps={{ backIconHide: this.isTab, ...menuHeader }}>
        <Deferred>
          <LongList
            data={captions}
            renderItem={renderRow}
            keyExtractor={keyOf}
            header={<TopMenus />}
            whenEmpty={
              isLoading ? (
                <WaitingRows isRound height={72} picture={40} lines={[36, 72]} />
              ) : (
                <Placeholder type="networking" buttonOnPress={() => void this.refresh()} />
              )
            }
            isRefreshing={isPulled && captions.length > 0}
            onRefresh={this.onPull}
          />
        </Deferred>
      </Screen>
    );
  }
}
