import { useState } from 'react';
import { Keyboard, View } from 'react-native';
import { PressArea } from '../../../components/form/PressArea';
import { TextInput } from '../../../components/form/TextInput';
import { GLYPHS } from '../../../components/icon/GLYPHS';
import { ZIcon } from '../../../components/icon/ZIcon';
import { searchBandServices } from '../../../components/search/searchBandServices';
import * as Theme from '../../../components/theme/Theme';

/** What is typed counts once it is searched for. */
export const SupplyChainSearchBar = ({ onChange }: { onChange: (keyword: string) => unknown }) => {
  const [text, setText] = useState('');
  const search = (keyword: string): void => {
    Keyboard.dismiss();
    void onChange(keyword.trim());
  };
  return (
    <View style={styles.pill}>
      <TextInput
        value={text}
        placeholder="商品标题、货号"
        enterKeyHint="search"
        onChangeText={setText}
        onSubmitEditing={() => search(text)}
        style={styles.field}
      />
      {text !== '' && (
        <PressArea
          aria-label="清空"
          onPress={() => {
            setText('');
            search('');
          }}
          style={styles.icon}
        >
          <ZIcon type={GLYPHS.clear} size={15} color={Theme.color_default_font} />
        </PressArea>
      )}
      <PressArea
        aria-label="拍照搜索"
        onPress={() => {
          Keyboard.dismiss();
          searchBandServices.searchImage(() => undefined);
        }}
        style={styles.icon}
      >
        <ZIcon type={GLYPHS.searchByPicture} size={18} color={Theme.color_base_} />
      </PressArea>
      <PressArea aria-label="搜索" hitSlop={6} onPress={() => search(text)} style={styles.search}>
        <ZIcon type={GLYPHS.search} size={16} color={Theme.color_theme_darker} />
      </PressArea>
    </View>
  );
};

const styles = Theme.createStyle({
  pill: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 12,
    marginBottom: 12,
    paddingRight: 3,
    borderRadius: 16,
    backgroundColor: Theme.color_background,
  },
  field: { flex: 1, height: 32, paddingHorizontal: 14, fontSize: 13, color: Theme.color_theme_darker },
  icon: { width: 34, height: 32, alignItems: 'center', justifyContent: 'center' },
  search: {
    width: 40,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: '#FFD500',
  },
});
