import type { ChatMessage } from '@/utils/im/ChatMessage';

/** Seconds by which the timestamps of the history and the chat service may differ. */
const MAX_TIME_DIFFERENCE = 1;

const hasSameContent = (one: ChatMessage, other: ChatMessage): boolean =>
  one.fromUserId === other.fromUserId &&
  one.type === other.type &&
  one.content === other.content &&
  one.goods?.gid === other.goods?.gid;

/** The history and the chat service use different ids: a message from both is recognised by its content and time. */
const isDuplicate = (known: ChatMessage, news: ChatMessage): boolean => {
  const isOtherWay = (news.recordId && !known.recordId) || (news.serviceId && !known.serviceId);
  return (
    Boolean(isOtherWay) &&
    !known.state &&
    hasSameContent(known, news) &&
    Math.abs(known.timestamp - news.timestamp) <= MAX_TIME_DIFFERENCE
  );
};

const hasSameId = ({ recordId, serviceId }: ChatMessage, news: ChatMessage): boolean =>
  (recordId !== undefined && recordId === news.recordId) || (serviceId !== undefined && serviceId === news.serviceId);

/** Messages that are being sent stand last until the service gives them a timestamp. */
const sortTimeOf = ({ state, place, timestamp }: ChatMessage): number =>
  state === 'sending' ? Infinity : (place ?? timestamp);

const compare = (one: ChatMessage, other: ChatMessage): number => {
  const [first, second] = [sortTimeOf(one), sortTimeOf(other)];
  if (first !== second) return first - second;
  return one.recordId && other.recordId ? Number(one.recordId) - Number(other.recordId) : 0;
};

/** Adds messages, each once and in its place. */
export const mergeMessages = (messages: readonly ChatMessage[], news: readonly ChatMessage[]): ChatMessage[] => {
  const merged = [...messages];
  const added: ChatMessage[] = [];
  for (const message of news) {
    if (merged.some((known) => hasSameId(known, message))) continue;
    const twin = merged.findIndex((known) => isDuplicate(known, message));
    const { recordId, serviceId } = message;
    if (twin < 0) added.push(message);
    else
      merged[twin] = {
        ...(merged[twin] as ChatMessage),
        ...(recordId && { recordId }),
        ...(serviceId && { serviceId }),
      };
  }
  return [...merged, ...added].toSorted(compare);
};
