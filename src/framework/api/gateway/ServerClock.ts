import { setClockOffset } from '@/framework/date/serverTime';

export interface AdjustInfo {
  /** Increases whenever the offset is discarded. */
  batchId: number;
  /** This phone's time minus the server's, in milliseconds; undefined until it is measured. */
  time?: number;
}

/** Measures how far this phone's clock differs from the gateway's, which refuses signatures with a wrong time. */
export class ServerClock {
  private adjustInfo: AdjustInfo = { batchId: 0 };
  private adjustTimeRefreshTask?: Promise<AdjustInfo>;

  /** `fetchNow` fetches the gateway's time, in seconds. */
  constructor(private readonly fetchNow: () => Promise<number | undefined>) {}

  get isMeasured(): boolean {
    return this.adjustInfo.time !== undefined;
  }

  /** Uses the offset that was measured at an earlier start. */
  restore(time: number): void {
    if (this.adjustInfo.time === undefined) this.setOffset(time);
  }

  async getAdjustInfo(): Promise<AdjustInfo> {
    return this.adjustInfo.time === undefined ? this.refreshAdjustTime() : this.adjustInfo;
  }

  /** Discards the offset, unless another call has done so already. */
  tryCleanAdjustTime(batchId: number): void {
    if (this.adjustInfo.batchId === batchId) this.adjustInfo = { batchId: batchId + 1 };
  }

  private refreshAdjustTime(): Promise<AdjustInfo> {
    this.adjustTimeRefreshTask ??= this.measure().finally(() => (this.adjustTimeRefreshTask = undefined));
    return this.adjustTimeRefreshTask;
  }

  private async measure(): Promise<AdjustInfo> {
    const now = await this.fetchNow();
    this.setOffset(now ? Date.now() - now * 1000 : 0);
    return this.adjustInfo;
  }

  private setOffset(time: number): void {
    this.adjustInfo.time = time;
    setClockOffset(time);
  }
}
