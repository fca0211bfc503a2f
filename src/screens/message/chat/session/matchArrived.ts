import type { UnsentMessage } from '../../../../framework/api/records/chat';
import type { ChatMessage } from '../../../../utils/im/ChatMessage';

const isSame = (message: ChatMessage, sought: UnsentMessage): boolean =>
  message.type === sought.custom.type &&
  message.content === sought.content &&
  message.goods?.gid === sought.custom.gid &&
  message.timestamp > sought.after;

/** Maps the ids of unsent messages to those of the messages that they have become. */
export const matchArrived = (
  sought: readonly UnsentMessage[],
  messages: readonly ChatMessage[],
): Map<string, string> => {
  const found = new Map<string, string>();
  const matched = new Set<string>();
  for (const message of sought) {
    const one = messages.find((candidate) => !matched.has(candidate.id) && isSame(candidate, message));
    if (!one) continue;
    matched.add(one.id);
    found.set(message.id, one.id);
  }
  return found;
};
