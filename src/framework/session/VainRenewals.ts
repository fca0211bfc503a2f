import { isFresh, monotonicNow } from '@/platform/monotonicClock';

const MOST = 3;
const REST = 60_000;

/**
 * Where each renewed login is refused, too, whoever asks again with every new one would never stop. So calls that a renewal
 * hasn't helped get only a few more, and then none for a minute. All others get theirs at once: two phones may take each
 * other's login all day.
 */
export class VainRenewals {
  /** The first login that each call was refused with, until it has an answer. */
  private readonly refused = new Map<string, string>();
  /** The last login that was renewed for calls which a renewal hadn't helped, and how many were. */
  private login = '';
  private count = 0;
  private lastAt?: number;

  get areTooMany(): boolean {
    return this.count >= MOST && isFresh(this.lastAt, REST);
  }

  /** Returns whether a renewal would be in vain once more. */
  onRefused(call: string, login: string): boolean {
    const first = this.refused.get(call) ?? login;
    this.refused.set(call, first);
    if (first === login || login === this.login) return false;
    if (this.areTooMany) return true;
    this.count = isFresh(this.lastAt, REST) ? this.count + 1 : 1;
    [this.login, this.lastAt] = [login, monotonicNow()];
    return false;
  }

  onAnswered(call: string): void {
    if (this.refused.delete(call) && this.refused.size === 0) this.count = 0;
  }
}
