import type { UnsentMessage } from '@/framework/api/records/chat';
import { toCustomData, type ChatMessage } from '@/utils/im/ChatMessage';

const isSame = (message: ChatMessage, unsent: UnsentMessage): boolean =>
  message.type === unsent.custom.type &&
  message.content === unsent.content &&
  toCustomData(message).gid === unsent.custom.gid &&
  message.timestamp > unsent.after;

/** Maps the ids of messages in the history to those of the unsent messages that have become them. */
export const matchArrived = (
  unsent: readonly UnsentMessage[],
  messages: readonly ChatMessage[],
): Map<string, string> => {
  const found = new Map<string, string>();
  for (const message of unsent) {
    const one = messages.find((candidate) => !found.has(candidate.id) && isSame(candidate, message));
    if (one) found.set(one.id, message.id);
  }
  return found;
};
