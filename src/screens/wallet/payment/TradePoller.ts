import { ApiClient } from '@/framework/api/ApiClient';
import type { TradeRecord } from '@/framework/api/records/trade';
import { isEnded, isPaid } from '@/utils/payment/trades';

export interface TradeView {
  trade?: TradeRecord;
  /** Seconds until the result page closes by itself. */
  seconds: number;
  /** The result takes so long that the payer may leave. */
  isSlow: boolean;
}

interface TradeHandlers {
  onChange: (view: TradeView) => void;
  /** Called once, when the server reports the trade as paid. */
  onPaid: () => void;
  onEnd: (trade: TradeRecord) => void;
}

const FIRST_PAUSE = 1000;
const PAUSE = 500;
const SLOW_AFTER = 10000;
const SECOND = 1000;

/** Polls a trade until the server reports its final status: only the server decides whether it is paid. */
export class TradePoller {
  view: TradeView = { seconds: 5, isSlow: false };
  private timers = new Set<ReturnType<typeof setTimeout>>();
  private isStopped = false;

  constructor(
    private readonly id: string,
    private readonly handlers: TradeHandlers,
  ) {}

  start(): void {
    this.schedule(SLOW_AFTER, () => this.show({ isSlow: true }));
    void this.poll(() => ApiClient.pay.getTrade({ id: this.id }), FIRST_PAUSE);
  }

  stop(): void {
    this.isStopped = true;
    this.timers.forEach(clearTimeout);
  }

  private schedule(milliseconds: number, action: () => void): void {
    this.timers.add(setTimeout(action, milliseconds));
  }

  /** A failed request says nothing about the payment, so polling goes on. */
  private async poll(read: () => Promise<{ data: TradeRecord }>, pause: number): Promise<void> {
    const trade = await read().then(
      ({ data }) => data,
      () => undefined,
    );
    if (this.isStopped) return;
    if (trade) this.show({ trade });
    if (trade && isPaid(trade)) return this.startCountdown(trade);
    if (trade && isEnded(trade)) return;
    this.schedule(pause, () => void this.poll(() => ApiClient.pay.queryTrade({ id: this.id }), PAUSE));
  }

  private startCountdown(trade: TradeRecord): void {
    this.handlers.onPaid();
    const count = (): void => {
      this.show({ seconds: this.view.seconds - 1 });
      if (this.view.seconds > 0) this.schedule(SECOND, count);
      else this.handlers.onEnd(trade);
    };
    this.schedule(SECOND, count);
  }

  private show(change: Partial<TradeView>): void {
    this.view = { ...this.view, ...change };
    this.handlers.onChange(this.view);
  }
}
