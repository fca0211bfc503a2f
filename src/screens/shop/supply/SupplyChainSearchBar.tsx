import { useState } from 'react';
import { Keyboard } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { HeaderSearchBand } from '@/components/search/HeaderSearchBand';
import * as Theme from '@/components/theme/Theme';
import { SEARCH_HEIGHT } from './sizes';

interface Props {
  onChange: (keyword: string) => unknown;
  onFocus: () => void;
  onBlur: () => void;
}

/** Searches the hub's goods when the keyword is submitted. */
export const SupplyChainSearchBar = ({ onChange, onFocus, onBlur }: Props) => {
  const [typed, setTyped] = useState('');
  const send = (keyword: string): unknown => {
    Keyboard.dismiss();
    return onChange(keyword.trim());
  };
  return (
    <HeaderSearchBand
      type="tab"
      textInputProps={{
        placeholder: '商品标题、货号',
        value: typed,
        onChangeText: setTyped,
        onSubmitEditing: () => void send(typed),
        onFocus,
        onBlur,
      }}
      showSearchIcon={false}
      showClearButton={typed !== ''}
      clearCallback={() => {
        setTyped('');
        void send('');
      }}
      showStuButton
      renderCustomRightComp={() => (
        <PressArea aria-label="搜索" hitSlop={6} onPress={() => send(typed)} style={styles.button}>
          <ZIcon type={GLYPHS.search} size={15} color={Theme.color_theme_darker} />
        </PressArea>
      )}
      style={styles.band}
      textInputWrapperStyle={styles.box}
    />
  );
};

const styles = Theme.createStyle({
  band: {
    height: SEARCH_HEIGHT,
    minHeight: 0,
    alignItems: 'flex-start',
    paddingTop: 8,
    paddingHorizontal: 12,
    backgroundColor: 'transparent',
  },
  box: { paddingLeft: 10, paddingRight: 44, backgroundColor: Theme.color_background },
  /** Inside the box, at its end. */
  button: {
    position: 'absolute',
    top: 11,
    right: 15,
    width: 40,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: '#FFD500',
  },
});
