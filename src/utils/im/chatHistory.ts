import { ApiClient } from '../../framework/api/ApiClient';
import type { WelcomeMessage } from '../../framework/api/records/chat';
import { retryOnNetworkError } from '../common/retryOnNetworkError';
import { EChatElemType, fromRecord, type ChatMessage } from './ChatMessage';

interface HistoryQuery {
  fromAccount: string;
  toAccount: string;
  /** 1 has the latest. */
  page: number;
  pageSize: number;
}

export interface HistoryPage {
  /** The oldest first. */
  items: ChatMessage[];
  /** Nothing older is kept. */
  isLast: boolean;
}

/** A page of what two accounts have said. Fails when it can't be had: that doesn't mean they said nothing. */
export const getConversationMessageList = async (query: HistoryQuery): Promise<HistoryPage> => {
  const { data } = await retryOnNetworkError(() => ApiClient.tencent_cloud.getChatRecords(query));
  const items = data.items
    // Several can be of one second.
    .toSorted((one, other) => one.sendTime - other.sendTime || Number(one.id) - Number(other.id))
    .map(fromRecord)
    .filter(({ type, goods }) => type !== EChatElemType.LINK || goods);
  // A short page isn't the last where more are counted: a record that can't be read is left out.
  const { length } = data.items;
  return { items, isLast: length === 0 || (length < query.pageSize && query.page >= (data.pageCount || 0)) };
};

/** The newest greeting of a stall, if it has any. */
export const getShopWelcome = async (shopID: number): Promise<WelcomeMessage | undefined> => {
  try {
    const { data } = await ApiClient.tencent_cloud.getWelcomeMsgs({ page: 1, pageSize: 100, shopID });
    return data.items.toSorted((one, other) => other.createdTime - one.createdTime)[0];
  } catch (error) {
    console.log('欢迎语读取失败', error);
    return undefined;
  }
};
