/*
 * Works out a package's tracking from the time since it was sent, without storing any progress.
 * stepsOf keeps the steps of a fixed timetable that are due and fills in both cities; trackOf
 * takes the cities from the order and shapes the answer. The same package therefore shows more
 * steps as now advances.
 */
import type { ExpressStatus, ExpressTrackInfo } from '@/framework/api/records/express';
import { asText } from '../../answers/shapes/asText';
import { timeText } from '../Clock';
import type { Order, Parcel } from './Order';

const HOUR = 3600;

interface Step {
  /** Seconds since the package was sent. */
  after: number;
  state: ExpressStatus;
  words: (from: string, to: string) => string;
}

/** The latest last. */
const trackingSteps: readonly Step[] = [
  { after: 0, state: '0', words: (from) => `【${from}十三行营业点】已揽收，揽件员13800000071` },
  { after: HOUR, state: '1', words: (from) => `快件已到达【${from}转运中心】` },
  { after: 5 * HOUR, state: '1', words: (from, to) => `快件已从【${from}转运中心】发出，下一站【${to}转运中心】` },
  { after: 20 * HOUR, state: '1', words: (_from, to) => `快件已到达【${to}转运中心】` },
  { after: 24 * HOUR, state: '1', words: (_from, to) => `快件已从【${to}转运中心】发出，下一站【${to}中心营业点】` },
  {
    after: 30 * HOUR,
    state: '2',
    words: () => '快件正在派送中，派件员陈师傅，联系电话13800000072，放心收件，请保持电话畅通',
  },
  { after: 34 * HOUR, state: '3', words: () => '已签收，签收人：本人，感谢使用，期待再次为您服务' },
];

/**
 * One shared object for all packages without steps, so callers mustn't change it.
 */
const NO_TRACKING: ExpressTrackInfo = {
  status: asText(201),
  result: { deliverystatus: '' as ExpressStatus, list: [] },
};

/** The tracking steps that a package has reached by now, the latest first. */
export const stepsOf = (from: string, to: string, shipped: number, now: number) =>
  trackingSteps
    .filter(({ after }) => shipped > 0 && shipped + after <= now)
    .map(({ after, state, words }) => ({ state, time: timeText(shipped + after), status: words(from, to) }))
    .toReversed();

/** The tracking of a package, by the time since it was sent. */
export const trackOf = ({ team, provinceCityDistrict }: Order, parcel: Parcel, now: number): ExpressTrackInfo => {
  const from = team.record.deliveryAddress.slice(0, 2);
  // Expects parts separated by spaces and takes the second: '广东省 深圳市 龙岗区' gives '深圳市'.
  const to = provinceCityDistrict.split(' ')[1] ?? '目的地';
  const steps = stepsOf(from, to, parcel.shipped, now);
  // The latest step comes first and sets the overall state. Six hours after sending, three steps
  // are due and the state is '1'.
  const [last] = steps;
  // Reached when shipped is 0, or still lies ahead of now.
  if (!last) return NO_TRACKING;
  const list = steps.map(({ time, status }) => ({ time, status }));
  return { status: asText(0), result: { deliverystatus: last.state, list } };
};
