import { CHINA_OFFSET, parseDate, type DateValue } from './parseDate';
import { serverTime } from './serverTime';

type Unit = 'day' | 'month' | 'year';

/**
 * A moment in China's time, wherever the phone is, because stalls, orders and notices use it. Immutable: calculations
 * return a new one.
 */
export class ChinaTime {
  /** Shifted, so that its UTC fields are those of China's time. */
  private readonly shown: Date;

  constructor(readonly milliseconds: number) {
    this.shown = new Date(milliseconds + CHINA_OFFSET);
  }

  /** Months count from 0. A day beyond the end of its month continues into the next one. */
  static of(year: number, month = 0, day = 1): ChinaTime {
    return new ChinaTime(Date.UTC(year, month, day) - CHINA_OFFSET);
  }

  get isValid(): boolean {
    return !Number.isNaN(this.milliseconds);
  }

  get year(): number {
    return this.shown.getUTCFullYear();
  }

  /** From 0 to 11. */
  get month(): number {
    return this.shown.getUTCMonth();
  }

  get day(): number {
    return this.shown.getUTCDate();
  }

  /** From 0, a Sunday, to 6. */
  get weekday(): number {
    return this.shown.getUTCDay();
  }

  get daysInMonth(): number {
    return ChinaTime.of(this.year, this.month + 1, 0).day;
  }

  /** In whole seconds. */
  get unix(): number {
    return Math.floor(this.milliseconds / 1000);
  }

  toDate(): Date {
    return new Date(this.milliseconds);
  }

  startOf(unit: Unit): ChinaTime {
    return ChinaTime.of(this.year, unit === 'year' ? 0 : this.month, unit === 'day' ? this.day : 1);
  }

  /** The last millisecond of the unit. */
  endOf(unit: Unit): ChinaTime {
    const year = this.year + (unit === 'year' ? 1 : 0);
    const month = unit === 'year' ? 0 : this.month + (unit === 'month' ? 1 : 0);
    return new ChinaTime(ChinaTime.of(year, month, unit === 'day' ? this.day + 1 : 1).milliseconds - 1);
  }

  addDays(count: number): ChinaTime {
    return new ChinaTime(this.milliseconds + count * 86_400_000);
  }

  isSame(other: ChinaTime, unit: Unit): boolean {
    return this.startOf(unit).milliseconds === other.startOf(unit).milliseconds;
  }

  /** Whether this day is earlier than the other one. */
  isDayBefore(other: ChinaTime): boolean {
    return this.startOf('day').milliseconds < other.startOf('day').milliseconds;
  }

  /** By a pattern such as "yyyy-MM-dd hh:mm:ss", on a 24-hour clock; "M" and "d" have no leading zero. */
  format(pattern: string): string {
    if (!this.isValid) return '';
    const text = this.shown.toISOString();
    const parts: Record<string, string> = {
      yyyy: text.slice(0, 4),
      MM: text.slice(5, 7),
      M: String(this.month + 1),
      dd: text.slice(8, 10),
      d: String(this.day),
      hh: text.slice(11, 13),
      mm: text.slice(14, 16),
      ss: text.slice(17, 19),
    };
    return pattern.replace(/yyyy|MM?|dd?|hh|mm|ss/g, (token) => parts[token]!);
  }
}

/** A date from a server, a picker or the Store. */
export const chinaTime = (date: DateValue): ChinaTime => new ChinaTime(parseDate(date).getTime());

export const chinaNow = (): ChinaTime => new ChinaTime(serverTime());
