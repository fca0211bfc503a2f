import type { PaymentMethod, TradeRecord } from '@/framework/api/records/trade';
import { TRADE_STATUS } from '@/framework/config/enums/orders';
import type { Account } from '../accounts';
import { area, type World } from '../World';

/** A payment that can be made once. */
export interface Trade {
  record: TradeRecord;
  payer: Account;
  /** Books the money and delivers what was paid for. */
  onPaid: (trade: Trade) => void;
  /** The warehouse learns of some payments only from the app. Removed once it has. */
  onReported?: () => void;
}

const FIRST_ID = 60000001;

const trades = area(() => new Map<string, Trade>());

type NewTrade = Pick<TradeRecord, 'businessID' | 'money' | 'subject' | 'body'> &
  Partial<Pick<TradeRecord, 'sourceUnionIDS'>>;

export const openTrade = (
  world: World,
  payer: Account,
  details: NewTrade,
  onPaid: Trade['onPaid'],
  onReported?: Trade['onReported'],
): Trade => {
  const id = String(FIRST_ID + trades(world).size);
  const record: TradeRecord = {
    sourceUnionIDS: '',
    ...details,
    id,
    status: TRADE_STATUS.unpaid,
    channel: '',
    updated: world.clock.now(),
  };
  const trade = { record, payer, onPaid, onReported };
  trades(world).set(id, trade);
  return trade;
};

export const findTrade = (world: World, id: string | undefined): Trade | undefined => trades(world).get(String(id));

export const isOpen = ({ record }: Trade): boolean => record.status === TRADE_STATUS.unpaid;

/** Pays a trade; a second payment for the same trade changes nothing. */
export const payTrade = (world: World, trade: Trade, channel: PaymentMethod): void => {
  if (!isOpen(trade)) return;
  Object.assign(trade.record, { status: TRADE_STATUS.success, channel, updated: world.clock.now() });
  trade.onPaid(trade);
};

/** Returns false for a trade that isn't paid, or was reported before. */
export const reportTrade = (trade: Trade | undefined): boolean => {
  if (trade?.record.status !== TRADE_STATUS.success || !trade.onReported) return false;
  trade.onReported();
  delete trade.onReported;
  return true;
};
