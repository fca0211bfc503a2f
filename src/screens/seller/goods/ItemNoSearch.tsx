import { SearchBand } from '@/components/search/SearchBand';

interface Props {
  text: string;
  /** The first character is searched for at once, further ones after `pause` milliseconds without typing. */
  onType: (text: string, pause: number) => void;
}

const TYPING_PAUSE = 250;

/** Finds goods of the stall by their number. */
export const ItemNoSearch = ({ text, onType }: Props) => {
  const onChangeText = (next: string): void => onType(next, text.trim() ? TYPING_PAUSE : 0);
  return (
    <SearchBand
      textInputProps={{ placeholder: '搜索商品货号', maxLength: 200, value: text, onChangeText }}
      showClearButton={text !== ''}
      clearCallback={() => onChangeText('')}
    />
  );
};
