import { ApiStopError } from '../../framework/api/ApiStopError';
import { isRefusal } from '../../framework/api/isRefusal';
import { toRequestError } from '../../framework/api/toRequestError';
import { CONSTANTS } from '../../framework/config/constants';
import { askAgain } from '../common/askAgain';
import { lookFor } from '../common/lookFor';
import { OutcomeUnknown } from './OutcomeUnknown';
import { PendingEntry } from './PendingEntry';

interface Attempt<Note> {
  note: Note;
  /** By the phone's clock, in milliseconds. */
  sentAt: number;
  /** The server has answered, or the connection broke: what hasn't been done by then won't be done any more. */
  isOver?: boolean;
}

/** What became of an earlier attempt; no result where nothing came of it. */
export interface Settled<Result, Note> {
  note: Note;
  result?: Result;
}

/** So long a server may still be at what the app has given up. */
const LONGEST_WORK = 60_000;

const GATEWAY_TIMEOUT = 504;

/** The server has said no, or its user didn't sign in for it: nothing was done. */
const isTurnedAway = (error: unknown): boolean => isRefusal(error) || error instanceof ApiStopError;

/** The app or the gateway has stopped waiting; the server may go on. */
const isGivenUp = (error: unknown): boolean => {
  const { code } = toRequestError(error);
  return code === CONSTANTS.APIS_TIMEOUT_LIMIT || code === GATEWAY_TIMEOUT;
};

/** A phone whose clock was put back doesn't wait for hours. */
const mayStillCome = ({ sentAt, isOver }: Attempt<unknown>): boolean =>
  !isOver && Math.abs(Date.now() - sentAt) < LONGEST_WORK;

/**
 * Something that must not happen twice, and that nobody may call failed when it was carried out. Each attempt is kept,
 * also over the app's end, until it is known what has become of it: `find` looks for that, by the attempt's note. Call
 * `settle` before `run`.
 */
export class PendingOperation<Result, Note> {
  constructor(
    /** Tells it from all others of its user. */
    private readonly name: string,
    private readonly find: (note: Note) => Promise<Result | undefined>,
    /** Whether nothing of what was sent is missing. */
    private readonly isWhole: (result: Result, note: Note) => boolean = Boolean,
  ) {}

  /** What has become of the last attempt; nothing where there is none. Fails while that is unknown. */
  async settle(): Promise<Settled<Result, Note> | undefined> {
    const entry = this.openEntry();
    const attempt = await entry.read();
    if (!attempt) return undefined;
    const { note } = attempt;
    const result = await this.look(attempt, () => askAgain(() => this.find(note)));
    await entry.remove();
    return { note, result };
  }

  /** Sends, and after a lost answer looks what has become of it. */
  async run(note: Note, send: () => Promise<Result>): Promise<Result> {
    const entry = this.openEntry();
    const attempt: Attempt<Note> = { note, sentAt: Date.now() };
    await entry.write(attempt);
    try {
      const result = await send();
      await entry.remove();
      return result;
    } catch (error) {
      const result = isTurnedAway(error) ? undefined : await this.findLost(attempt, entry, error);
      // Where nothing is found it is kept: the next attempt looks once more.
      if (result || isTurnedAway(error)) await entry.remove();
      if (!result) throw error;
      return result;
    }
  }

  private async findLost(attempt: Attempt<Note>, entry: PendingEntry<Attempt<Note>>, error: unknown) {
    const { note } = attempt;
    attempt.isOver = !isGivenUp(error);
    await entry.write(attempt);
    return this.look(attempt, () =>
      lookFor(
        () => this.find(note),
        (found) => this.isAll(note, found),
      ),
    );
  }

  /** Also when somebody else signs in meanwhile it stays its user's. */
  private openEntry(): PendingEntry<Attempt<Note>> {
    return new PendingEntry(this.name);
  }

  private isAll(note: Note, result?: Result): boolean {
    return Boolean(result) && this.isWhole(result as Result, note);
  }

  private async look(attempt: Attempt<Note>, find: () => Promise<Result | undefined>): Promise<Result | undefined> {
    const result = await find().catch((error: unknown) => {
      throw new OutcomeUnknown(error);
    });
    if (!this.isAll(attempt.note, result) && mayStillCome(attempt)) throw new OutcomeUnknown();
    return result || undefined;
  }
}
