import { HeaderSearchBand } from '@/components/search/HeaderSearchBand';
import { placeholderOf, type SearchKind } from '../entry/searchKinds';
import { openEntry } from '../openEntry';

interface Props {
  type: SearchKind;
  keyword: string;
  /** In the place of a keyword. */
  title?: string;
}

/** Shows the keyword. A press opens the search field. */
export const ResultHeader = ({ type, keyword, title = '' }: Props) => (
  <HeaderSearchBand
    type="tab"
    backButton="left"
    textInputProps={{
      value: keyword || title,
      placeholder: type === 'shop' ? '请输入档口名或档口号' : placeholderOf('goods'),
    }}
    onInputPress={() => openEntry(type, keyword)}
    showClearButton={keyword !== ''}
    clearCallback={() => openEntry(type)}
    showStuButton={type !== 'factory'}
    style={{ paddingRight: 12 }}
  />
);
