import { delayPromise } from '../../utils/common/delayPromise';
import type { Suggestion } from '../../utils/search/getSearchSuggest';

/** A pause in typing is waited for: at most so many milliseconds, and so small a share of what an answer takes. */
const LONGEST_PAUSE = 250;
const SHARE = 0.1;

/** What could be meant by the text in a search field. Only what belongs to the latest text is handed on. */
export class Suggestions {
  private run = {};
  private answerTime = 0;

  constructor(
    private readonly fetch: (keyword: string) => Promise<readonly Suggestion[]>,
    private readonly onChange: (suggestions: readonly Suggestion[]) => void,
  ) {}

  /** An empty text suggests nothing. */
  ask = async (keyword: string): Promise<void> => {
    const run = (this.run = {});
    if (!keyword.trim()) return this.onChange([]);
    await delayPromise(Math.min(LONGEST_PAUSE, this.answerTime * SHARE));
    if (run !== this.run) return;
    const asked = performance.now();
    const found = await this.fetch(keyword);
    this.answerTime = performance.now() - asked;
    if (run === this.run) this.onChange(found);
  };

  stop(): void {
    this.run = {};
  }
}
