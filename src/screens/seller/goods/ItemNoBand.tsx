import { SearchBand } from '../../../components/search/SearchBand';

interface Props {
  text: string;
  /** The first letter is searched for at once, others when nobody has typed for `pause` milliseconds. */
  onType: (text: string, pause: number) => void;
}

const PAUSE = 250;

/** Finds goods of the stall by their number. */
export const ItemNoBand = ({ text, onType }: Props) => {
  const type = (next: string): void => onType(next, text.trim() ? PAUSE : 0);
  return (
    <SearchBand
      textInputProps={{ placeholder: '搜索商品货号', maxLength: 200, value: text, onChangeText: type }}
      showClearButton={text !== ''}
      clearCallback={() => type('')}
    />
  );
};
