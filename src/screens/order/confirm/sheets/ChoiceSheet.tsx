import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { PressRow } from '@/components/form/PressRow';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import type { ModalOptions } from '@/components/overlay/ModalWrapper';
import { openSheet } from '@/components/overlay/openSheet';
import { Placeholder } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';
import { SheetFrame } from '@/components/sheet/SheetFrame';

interface Choice<Item> {
  title: string;
  items: readonly Item[];
  keyOf: (item: Item) => number;
  /** The key of the current choice. */
  chosen?: number;
  renderItem: (item: Item, isChosen: boolean) => ReactNode;
  /** The item's name for screen readers, if it contains buttons. */
  labelOf?: (item: Item) => string;
  /** Shown in place of an empty list. */
  emptyText: string;
  sheet?: Pick<ModalOptions, 'modalKey' | 'useRNModal'>;
}

/** Resolves with another choice, or with nothing where the old one stays. */
export const chooseFrom = <Item,>(choice: Choice<Item>): Promise<Item | undefined> => {
  const { title, items, keyOf, chosen, renderItem, labelOf, emptyText, sheet } = choice;
  return openSheet<Item>({ ...sheet, label: title }, (close) => (
    <SheetFrame title={title} onClose={() => close()}>
      <ScrollView bounces={false} style={styles.list}>
        {items.map((item) => {
          const key = keyOf(item);
          const isChosen = key === chosen;
          const row = {
            role: 'radio',
            'aria-checked': isChosen,
            onPress: () => !isChosen && close(item),
            style: styles.row,
          } as const;
          const content = (
            <>
              <View style={styles.content}>{renderItem(item, isChosen)}</View>
              {isChosen && <ZIcon type={GLYPHS.tick} size={16} color={Theme.color_options_text} marginLeft={12} />}
            </>
          );
          return labelOf ? (
            <PressRow key={key} aria-label={labelOf(item)} {...row}>
              {content}
            </PressRow>
          ) : (
            <PressArea key={key} {...row}>
              {content}
            </PressArea>
          );
        })}
        {items.length === 0 && <Placeholder type="noData" title={emptyText} style={styles.empty} />}
      </ScrollView>
    </SheetFrame>
  ));
};

const styles = Theme.createStyle({
  // As high as the sheet always was: a longer list scrolls, and its last row is cut to say so.
  list: { height: 235 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 0.5,
    borderBottomColor: Theme.color_line,
  },
  content: { flex: 1 },
  empty: { height: 235 },
});
