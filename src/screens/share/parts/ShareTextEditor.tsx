import { TextInput, View } from 'react-native';
import { plainField } from '@/components/form/plainField';
import { PressArea } from '@/components/form/PressArea';
import { ToggleRow } from '@/components/form/ToggleRow';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { SharedGoods } from '@/framework/api/records/sharedGoods';
import { linkText } from '@/parts/share/goods/shareText';

interface Props {
  goods: SharedGoods;
  text: string;
  onChange: (text: string) => void;
}

const MAX_LENGTH = 200;

/** The text that is shared with the pictures, which the user can edit. */
export const ShareTextEditor = ({ goods, text, onChange }: Props) => {
  const link = linkText(goods);
  const address = goods.goods_mobile_url || link;
  // People may have deleted the link, or only the word before it.
  const hasLink = text.includes(address);
  const toggleLink = (isOn: boolean): void => {
    if (!isOn) onChange(text.replace(link, '').replace(address, ''));
    else if (!hasLink) onChange(text && !text.endsWith(' ') ? `${text} ${link}` : text + link);
  };
  return (
    <View style={styles.block}>
      <TextInput
        multiline
        numberOfLines={4}
        // The text of a long title may be longer than what people type.
        maxLength={Math.max(MAX_LENGTH, text.length)}
        placeholder="请输入您要分享的文本"
        placeholderTextColor={Theme.color_default_font}
        value={text}
        onChangeText={onChange}
        style={styles.field}
      />
      {text !== '' && (
        <PressArea aria-label="清空文本" onPress={() => onChange('')} style={styles.clear}>
          <ZIcon type={GLYPHS.clearSearch} size={14} color={Theme.color_default_font} />
        </PressArea>
      )}
      <ToggleRow title="附带链接" isOn={hasLink} onChange={toggleLink} style={styles.row} />
    </View>
  );
};

const styles = Theme.createStyle({
  block: { backgroundColor: Theme.color_background },
  field: {
    ...plainField,
    height: 128,
    paddingVertical: 12,
    paddingLeft: 16,
    paddingRight: 40,
    fontSize: 14,
    lineHeight: 22,
    textAlignVertical: 'top',
    color: Theme.color_theme_darker,
  },
  clear: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  row: {
    height: 48,
    marginLeft: 16,
    paddingRight: 16,
    borderTopWidth: 0.5,
    borderTopColor: Theme.color_line,
  },
});
