import { FilteredList } from '../../../filters/results/FilteredList';
import type { ResultKind } from '../../../filters/results/ResultKind';
import { ResultHeader } from './ResultHeader';
import type { ResultProps } from './ResultProps';

interface Props<Row, Choice> extends ResultProps {
  kind: ResultKind<Row, Choice>;
}

/** The stalls or factories that a search has found. Mount a new one, with a `key`, for another keyword. */
export const FilteredResults = <Row, Choice>({ kind, params }: Props<Row, Choice>) => {
  const { keyword = '' } = params;
  return (
    <>
      <ResultHeader type={kind.type} keyword={keyword} />
      <FilteredList kind={kind} keyword={keyword} />
    </>
  );
};
