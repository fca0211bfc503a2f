import type { StallAudit } from '../../../src/framework/api/records/seller';
import type { Account } from '../accounts';
import { marketsOf } from './markets';
import { stallsRunBy, type Stall } from './stalls';
import { areaOf, type World } from '../World';

/** What an application says of the stall that somebody wants. */
type StallFacts = Pick<Stall, 'zdid' | 'shopName' | 'market' | 'floor' | 'dangkouNo'>;

export interface StallApplication {
  id: number;
  status: StallAudit;
  /** Why it was refused. */
  reason: string;
  /** The stall itself, once the application is approved. */
  stall: StallFacts & Partial<Stall>;
}

const FIRST_ID = 7000000;

type Story = Pick<StallApplication, 'status' | 'reason'> & Pick<Stall, 'zdid' | 'shopName' | 'dangkouNo'>;

/** Those that haven't led to a stall. */
const stories: Record<string, Story> = {
  'seller-review': { status: 0, reason: '', zdid: 42, shopName: '晴川女装', dangkouNo: 'A317' },
  'seller-refused': {
    status: 2,
    reason: '门头照片不清晰，请重新上传',
    zdid: 52,
    shopName: '阿木牛仔',
    dangkouNo: 'B208',
  },
};

const waiting = ({ status, reason, ...facts }: Story): Omit<StallApplication, 'id'>[] => {
  const [market] = marketsOf(facts.zdid);
  const [floor] = market?.floors ?? [];
  return market && floor ? [{ status, reason, stall: { ...facts, market, floor } }] : [];
};

/** Everything that somebody applied for. */
export const applicationsOf = areaOf((world: World, user: Account): StallApplication[] => {
  const story = stories[user.scenario];
  return [
    ...stallsRunBy(world, user).map((stall) => ({ status: 1, reason: '', stall }) as const),
    ...(story ? waiting(story) : []),
  ].map((application, index) => ({ ...application, id: FIRST_ID + (user.id % 10000) * 10 + index }));
});
