import type { ShopShareDay } from '../../framework/api/records/shareLog';
import { channelName, REST } from './fetchUploads';

export interface ChannelShare {
  name: string;
  value: number;
  /** With one decimal; all of them make 100. */
  percent: number;
}

const MOST = 8;

/** In tenths: what rounding took or added goes where it doesn't change the order. */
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

/** How the uploads of some days fall to the channels: the largest first, the small ones together. */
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
  // A channel without a name may already stand among the large ones: the rest joins it.
  const named = ordered.filter(({ name }) => name !== REST).slice(0, MOST - 1);
  const others = sum - named.reduce((all, { value }) => all + value, 0);
  return withPercents([...named, { name: REST, value: others }], sum);
};
