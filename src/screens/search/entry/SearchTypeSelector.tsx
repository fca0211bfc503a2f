import { WordTabs } from '../../../components/tabs/WordTabs';
import { searchKinds, type SearchKind } from './searchKinds';

interface Props {
  chosen: SearchKind;
  onChange: (kind: SearchKind) => void;
}

const names = searchKinds.map(({ name }) => name);

/** Says what is searched. */
export const SearchTypeSelector = ({ chosen, onChange }: Props) => (
  <WordTabs
    names={names}
    chosen={searchKinds.findIndex(({ type }) => type === chosen)}
    onChoose={(place) => onChange(searchKinds[place]?.type ?? chosen)}
  />
);
