import type { AggregateAnswers, AggregateCall } from '@/framework/api/records/aggregate';
import { advertsAt } from '../world/adverts';
import type { Answers } from './answer';

/** "{{data.items.#.goods_id}}": that field of every item in the linked answer. */
const PLACEHOLDER = /\{\{data\.items\.#\.(\w+)\}\}/g;

const fillIn = ({ body, link }: AggregateCall, answers: AggregateAnswers): Record<string, unknown> => {
  const linked = answers[link as keyof AggregateAnswers]?.data?.items ?? [];
  const filled = body.replaceAll(PLACEHOLDER, (_all, field: string) =>
    JSON.stringify(linked.map((item) => (item as unknown as Record<string, unknown>)[field])),
  );
  return JSON.parse(filled || '{}') as Record<string, unknown>;
};

export const index: Answers<'index'> = {
  getTopBanner: (world, { site_id = '0' }) => ({ items: advertsAt(world, 'index.banner', site_id) }),

  /** One after the other: a call may build on the answer to an earlier one. */
  aggregateRequest: async (_world, { items }, caller) => {
    const answers: AggregateAnswers = {};
    for (const call of items) {
      const answer = await caller.call(`${call.method} ${call.action}`, fillIn(call, answers));
      Object.assign(answers, { [call.alias]: answer });
    }
    return answers;
  },
};
