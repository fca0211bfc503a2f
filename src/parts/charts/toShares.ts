import type { ShopShareDay } from '@/framework/api/records/shareLog';
import { channelName, REST } from './fetchUploads';

export interface ChannelShare {
  name: string;
  value: number;
  /** With one decimal; the percentages add up to exactly 100. */
  percent: number;
}

const MOST = 8;

/** Calculates in tenths of a percent. The rounding difference is added to an entry whose rank it doesn't change. */
const withPercents = (entries: readonly { name: string; value: number }[], sum: number): ChannelShare[] => {
  const tenths = entries.map(({ value }) => Math.round((1000 * value) / sum));
  const rest = 1000 - tenths.reduce((total, part) => total + part, 0);
  const fitting = tenths.findIndex((part, index) => part + rest > (tenths[index + 1] ?? Infinity));
  const taker = fitting < 0 ? tenths.length - 1 : fitting;
  return entries.map((entry, index) => ({
    ...entry,
    percent: ((tenths[index] ?? 0) + (index === taker ? rest : 0)) / 10,
  }));
};

/** The share of each channel in the uploads: the largest first, the small ones combined. */
export const toShares = (answer: readonly ShopShareDay[]): ChannelShare[] => {
  const totals = new Map<string, number>();
  for (const { items } of answer)
    for (const { channel, total } of items) {
      const name = channelName(channel);
      totals.set(name, (totals.get(name) ?? 0) + Number(total || 0));
    }
  const sum = [...totals.values()].reduce((all, value) => all + value, 0);
  if (!(sum > 0)) return [];
  const ordered = [...totals]
    .map(([name, value]) => ({ name, value }))
    .sort((one, other) => other.value - one.value || (one.name < other.name ? -1 : 1));
  if (ordered.length <= MOST) return withPercents(ordered, sum);
  // Unknown channels may be among the large ones already: they are combined with the small ones.
  const named = ordered.filter(({ name }) => name !== REST).slice(0, MOST - 1);
  const others = sum - named.reduce((all, { value }) => all + value, 0);
  return withPercents([...named, { name: REST, value: others }], sum);
};
