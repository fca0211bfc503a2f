import { delayPromise } from '@/utils/common/delayPromise';
import type { Suggestion } from '@/utils/search/getSearchSuggest';

/** Milliseconds without typing before suggestions are requested. */
const TYPING_PAUSE = 250;

/** The suggestions for the text in a search field. Answers for earlier texts are ignored. */
export class Suggestions {
  private latestRequest = {};

  constructor(
    private readonly fetch: (keyword: string) => Promise<readonly Suggestion[]>,
    private readonly onChange: (suggestions: readonly Suggestion[]) => void,
  ) {}

  /** An empty text has no suggestions. */
  fetchFor = async (keyword: string, delay = TYPING_PAUSE): Promise<void> => {
    const run = (this.latestRequest = {});
    if (!keyword.trim()) return this.onChange([]);
    await delayPromise(delay);
    if (run !== this.latestRequest) return;
    const found = await this.fetch(keyword);
    if (run === this.latestRequest) this.onChange(found);
  };

  stop(): void {
    this.latestRequest = {};
  }
}
