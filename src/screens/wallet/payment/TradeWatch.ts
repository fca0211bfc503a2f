import { ApiClient } from '../../../framework/api/ApiClient';
import type { TradeRecord } from '../../../framework/api/records/trade';
import { isEnded, isPaid } from './trades';

export interface TradeView {
  trade?: TradeRecord;
  /** Until the payer is led on. */
  seconds: number;
  /** It takes so long that nobody should have to wait for it. */
  isSlow: boolean;
}

interface Steps {
  onChange: (view: TradeView) => void;
  /** Once, when the server says that the trade is paid. */
  onPaid: () => void;
  onEnd: (trade: TradeRecord) => void;
}

const FIRST_PAUSE = 1000;
const PAUSE = 500;
const SLOW = 10000;
const SECOND = 1000;

/** Asks for a trade until the server knows its end. Nothing else makes it a paid one. */
export class TradeWatch {
  view: TradeView = { seconds: 5, isSlow: false };
  private timers = new Set<ReturnType<typeof setTimeout>>();
  private isStopped = false;

  constructor(
    private readonly id: string,
    private readonly steps: Steps,
  ) {}

  start(): void {
    this.after(SLOW, () => this.show({ isSlow: true }));
    void this.ask(() => ApiClient.pay.getTrade({ id: this.id }), FIRST_PAUSE);
  }

  stop(): void {
    this.isStopped = true;
    this.timers.forEach(clearTimeout);
  }

  private after(milliseconds: number, act: () => void): void {
    this.timers.add(setTimeout(act, milliseconds));
  }

  /** An answer that can't be had says nothing about the payment: it is asked again. */
  private async ask(read: () => Promise<{ data: TradeRecord }>, pause: number): Promise<void> {
    const trade = await read().then(
      ({ data }) => data,
      () => undefined,
    );
    if (this.isStopped) return;
    if (trade) this.show({ trade });
    if (trade && isPaid(trade)) return this.finish(trade);
    if (trade && isEnded(trade)) return;
    this.after(pause, () => void this.ask(() => ApiClient.pay.queryTrade({ id: this.id }), PAUSE));
  }

  private finish(trade: TradeRecord): void {
    this.steps.onPaid();
    const count = (): void => {
      this.show({ seconds: this.view.seconds - 1 });
      if (this.view.seconds > 0) this.after(SECOND, count);
      else this.steps.onEnd(trade);
    };
    this.after(SECOND, count);
  }

  private show(change: Partial<TradeView>): void {
    this.view = { ...this.view, ...change };
    this.steps.onChange(this.view);
  }
}
