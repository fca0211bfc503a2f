import type { SendTypeItem } from '../../../framework/api/records/team';
import { getDateStr } from '../../../utils/date/format';

/** A send type with its name, and with the order's own dates in its words. */
export const readSendType = ({ question, answer }: SendTypeItem, created: number, planned: number) => {
  const fill = (text: string): string =>
    text.replaceAll('${createTime}', getDateStr(created)).replaceAll('${planSendDate}', getDateStr(planned));
  return { title: /“(.*)”/.exec(question)?.[1] ?? '', question: fill(question), answer: fill(answer) };
};
