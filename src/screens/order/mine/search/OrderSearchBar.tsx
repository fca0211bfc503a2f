import { createRef, type RefObject } from 'react';
import { Text, TextInput, View } from 'react-native';
import { FoldArrow } from '@/components/form/FoldArrow';
import { plainField } from '@/components/form/plainField';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { PageName } from '@/components/page/PageName';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import type { OrderSearchField } from './searchFields';

interface Props {
  field: OrderSearchField;
  text: string;
  isPicking?: boolean;
  /** Missing if there is only this field. */
  onPick?: () => void;
  onClear: () => void;
  /** Missing on the results, where a press on the text goes back to edit it. */
  typing?: { ref: RefObject<TextInput | null>; onChange: (text: string) => void; onSubmit: () => void };
}

export const createInputRef = (): RefObject<TextInput | null> => createRef<TextInput>();

export const OrderSearchBar = ({ field, text, isPicking = false, onPick, onClear, typing }: Props) => (
  <>
    <PageName>搜索订单</PageName>
    <View style={styles.bar}>
      <View style={styles.box}>
        <PressArea
          keepsFocus
          aria-label={onPick ? `搜索${field.label}，更换` : field.label}
          disabled={!onPick}
          onPress={onPick}
          style={styles.picker}
        >
          <Text numberOfLines={Theme.nameLines} style={styles.label}>
            {field.label}
          </Text>
          {onPick && <FoldArrow isOpen={isPicking} />}
        </PressArea>
        <View style={styles.divider} />
        {!Theme.isEnlarged && <ZIcon type={GLYPHS.search} size={16} color={Theme.color_default_font} />}
        {typing ? (
          <TextInput
            ref={typing.ref}
            aria-label={`搜索${field.label}`}
            placeholder={`搜索${field.label}`}
            placeholderTextColor={Theme.color_default_font}
            returnKeyType="search"
            submitBehavior="submit"
            value={text}
            onChangeText={typing.onChange}
            onSubmitEditing={typing.onSubmit}
            style={[plainField, styles.field]}
          />
        ) : (
          <PressArea aria-label={`${text}，修改搜索内容`} onPress={onPick} style={styles.shown}>
            <Text numberOfLines={1} style={styles.text}>
              {text}
            </Text>
          </PressArea>
        )}
        {text !== '' && (
          <PressArea keepsFocus aria-label="清除" onPress={onClear} style={styles.clear}>
            <ZIcon type={GLYPHS.clearSearch} size={16} color={Theme.color_default_font} />
          </PressArea>
        )}
      </View>
      <PressArea hitSlop={{ top: 8, bottom: 8 }} onPress={() => Navigator.back()} style={styles.cancel}>
        <Text style={Theme.commonStyles.font_base}>取消</Text>
      </PressArea>
    </View>
  </>
);

const styles = Theme.createStyle({
  bar: {
    height: 44,
    marginTop: Theme.TOP_OFFSET,
    paddingLeft: 12,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Theme.color_background,
  },
  box: {
    flex: 1,
    height: 36,
    paddingLeft: Theme.halfIfEnlarged(12),
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 18,
    backgroundColor: Theme.color_background_gray,
  },
  picker: { height: 44, flexDirection: 'row', alignItems: 'center', maxWidth: '44%' },
  label: {
    ...Theme.barNameSize(13, 18),
    flexShrink: 1,
    marginRight: Theme.halfIfEnlarged(6),
    fontWeight: '600',
    color: Theme.color_base_,
  },
  divider: { width: 1, height: 16, marginHorizontal: Theme.halfIfEnlarged(10), backgroundColor: Theme.color_gray },
  field: {
    flex: 1,
    minWidth: 0,
    height: 36,
    marginLeft: Theme.halfIfEnlarged(6),
    padding: 0,
    fontSize: 14,
    color: Theme.color_theme_darker,
  },
  shown: { flex: 1, height: 44, paddingHorizontal: Theme.halfIfEnlarged(6), justifyContent: 'center' },
  text: { fontSize: 14, lineHeight: 20, color: Theme.color_theme_darker },
  clear: { width: Theme.smallerIfEnlarged(36), height: 44, alignItems: 'center', justifyContent: 'center' },
  cancel: { height: 44, paddingHorizontal: Theme.halfIfEnlarged(12), justifyContent: 'center' },
});
