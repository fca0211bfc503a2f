import type { SendTypeItem } from '../../../framework/api/records/team';
import { formatSendTypeTemplate, withTitle } from '../../../utils/order/request/sendTypes';

/** A send type with its name, and with the order's own dates in its words. */
export const readSendType = (item: SendTypeItem, created: number, planned: number) => {
  const { title, question, answer } = withTitle(item);
  const fill = (text: string): string => formatSendTypeTemplate(text, created, planned);
  return { title, question: fill(question), answer: fill(answer) };
};
