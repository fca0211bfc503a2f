import { expect, it, vi } from 'vitest';
import type { Suggestion } from '@/utils/search/getSearchSuggest';
import { Suggestions } from './Suggestions';

const open = (answerTime: (keyword: string) => number) => {
  const asked: string[] = [];
  const shown = vi.fn<(list: readonly Suggestion[]) => void>();
  const suggestions = new Suggestions(async (keyword) => {
    asked.push(keyword);
    await new Promise((resolve) => setTimeout(resolve, answerTime(keyword)));
    return [{ keyword: `${keyword}女` }];
  }, shown);
  return { suggestions, asked, shown };
};

it('shows only what belongs to the latest text, whichever answer comes first', async () => {
  const { suggestions, shown } = open((keyword) => (keyword === '大' ? 30 : 5));
  const first = suggestions.fetchFor('大', 0);
  await new Promise((resolve) => setTimeout(resolve, 5));
  await suggestions.fetchFor('大衣', 0);
  await first;
  expect(shown.mock.calls).toEqual([[[{ keyword: '大衣女' }]]]);
});

it('waits for a pause in typing and takes everything back with the text', async () => {
  const { suggestions, asked, shown } = open(() => 5);
  await suggestions.fetchFor('长裤');
  for (const typed of ['外', '外套', '外套女']) {
    void suggestions.fetchFor(typed);
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
  await expect.poll(() => asked).toHaveLength(2);
  const last = suggestions.fetchFor('外套');
  await suggestions.fetchFor(' ');
  await last;
  expect(asked).toEqual(['长裤', '外套女']);
  expect(shown).toHaveBeenLastCalledWith([]);
});
