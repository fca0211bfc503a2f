import type { UnsentMessage } from '../../../../framework/api/records/chat';
import { toCustomData, type ChatMessage } from '../../../../utils/im/ChatMessage';

const isSame = (message: ChatMessage, unsent: UnsentMessage): boolean =>
  message.type === unsent.custom.type &&
  message.content === unsent.content &&
  toCustomData(message).gid === unsent.custom.gid &&
  message.timestamp > unsent.after;

/** Maps the ids of unsent messages to those of the matching messages in the history. */
export const matchArrived = (
  unsent: readonly UnsentMessage[],
  messages: readonly ChatMessage[],
): Map<string, string> => {
  const found = new Map<string, string>();
  const matched = new Set<string>();
  for (const message of unsent) {
    const one = messages.find((candidate) => !matched.has(candidate.id) && isSame(candidate, message));
    if (!one) continue;
    matched.add(one.id);
    found.set(message.id, one.id);
  }
  return found;
};
