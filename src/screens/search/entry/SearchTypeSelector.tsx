import { WordTabs } from '@/components/tabs/WordTabs';
import { searchKinds, type SearchKind } from './searchKinds';

interface Props {
  chosen: SearchKind;
  onChange: (kind: SearchKind) => void;
}

const names = searchKinds.map(({ name }) => name);

/** Selects what is searched: goods, stalls or factories. */
export const SearchTypeSelector = ({ chosen, onChange }: Props) => (
  <WordTabs
    names={names}
    chosen={searchKinds.findIndex(({ type }) => type === chosen)}
    onChoose={(index) => onChange(searchKinds[index]?.type ?? chosen)}
  />
);
