import { monotonicNow } from '../../platform/monotonicClock';
import { md5OfText } from './gateway/md5';
import { isRefusal } from './isRefusal';
import { RESPONSE_CODE } from './responseCodes';
import { toRequestError } from './toRequestError';

/** When each request was sent that has failed, and wasn't answered since. */
const failures = new Map<string, number>();

/** Without what people have typed. */
const keyOf = (call: string, params: unknown): string => md5OfText(`${call} ${JSON.stringify(params)}`);

/** A refusal is an answer: the next one would be the same. A busy gateway's isn't. */
const isFinal = (error: unknown): boolean =>
  isRefusal(error) && toRequestError(error).code !== RESPONSE_CODE.RESPONSE_REJECT;

/** Sends a request, and remembers it as long as it has no answer. */
export const untilAnswered = async <Answer>(
  call: string,
  params: unknown,
  send: () => Promise<Answer>,
): Promise<Answer> => {
  const sentAt = monotonicNow();
  try {
    const answer = await send();
    const key = failures.size > 0 ? keyOf(call, params) : '';
    // Whoever had sent the same at the same time still has no answer.
    if ((failures.get(key) ?? sentAt) < sentAt) failures.delete(key);
    return answer;
  } catch (error) {
    if (!isFinal(error)) failures.set(keyOf(call, params), sentAt);
    throw error;
  }
};

/** Whether the app has asked in vain since a `monotonicNow()`: who comes back to a page then has it loaded again. */
export const hasUnanswered = (since: number): boolean => [...failures.values()].some((sentAt) => sentAt >= since);
