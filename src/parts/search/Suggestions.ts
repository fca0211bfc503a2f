import { delayPromise } from '../../utils/common/delayPromise';
import type { Suggestion } from '../../utils/search/getSearchSuggest';

/** Nobody is asked before so many milliseconds have passed without another letter. */
const QUIET = 250;

/** What could be meant by the text in a search field. Only what belongs to the latest text is handed on. */
export class Suggestions {
  private run = {};

  constructor(
    private readonly fetch: (keyword: string) => Promise<readonly Suggestion[]>,
    private readonly onChange: (suggestions: readonly Suggestion[]) => void,
  ) {}

  /** An empty text suggests nothing. */
  ask = async (keyword: string, quiet = QUIET): Promise<void> => {
    const run = (this.run = {});
    if (!keyword.trim()) return this.onChange([]);
    await delayPromise(quiet);
    if (run !== this.run) return;
    const found = await this.fetch(keyword);
    if (run === this.run) this.onChange(found);
  };

  stop(): void {
    this.run = {};
  }
}
