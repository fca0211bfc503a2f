import { Text, View } from 'react-native';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';
import { answerOnce } from './answerOnce';
import { modalShow } from './modalShow';
import { defaultKey } from './ModalWrapper';
import { Wheel } from './Wheel';

type Field<Item> = keyof Item & string;

export interface PickerOptions<Item> {
  currentIndex?: number;
  /** Shown above the wheel. */
  tips?: string;
  /** The names of an item's fields for its value and its label. */
  fieldNames?: { value: Field<Item>; label: Field<Item> };
  vibrateWhenScroll?: boolean;
  onFinished?: (value: Item[Field<Item>], item: Item, index: number) => unknown;
}

const WHEEL_HEIGHT = 240;
const TIPS_HEIGHT = 50;

/** A sheet with a wheel to choose one item of a list. */
export const showPicker = <Item extends object>(
  title: string,
  list: readonly Item[],
  options: PickerOptions<Item> = {},
  modalKey = defaultKey,
): void => {
  const { currentIndex = 0, tips, vibrateWhenScroll = false, onFinished } = options;
  const names = options.fieldNames ?? { value: 'value' as Field<Item>, label: 'label' as Field<Item> };
  const answer = answerOnce(modalKey);
  let chosen = currentIndex;

  const finish = (): unknown => {
    const item = list[chosen];
    return item && onFinished?.(item[names.value], item, chosen);
  };

  modalShow(
    {
      modalKey,
      animationType: 'slide',
      useRNModal: false,
      maskClosable: true,
      contentWrapperStyle: { paddingBottom: 0 },
      label: title,
    },
    <View style={styles.sheet}>
      <View style={styles.header}>
        <PressArea style={styles.button} onPress={() => answer()}>
          <Text style={styles.cancel}>取消</Text>
        </PressArea>
        <Text style={styles.title} numberOfLines={Theme.nameLines}>
          {title}
        </Text>
        <PressArea style={styles.button} onPress={() => answer(finish)}>
          <Text style={styles.confirm}>确定</Text>
        </PressArea>
      </View>
      {Boolean(tips) && (
        <View style={styles.tips}>
          <Text style={styles.tipsText}>{tips}</Text>
        </View>
      )}
      <Wheel
        labels={list.map((item) => String(item[names.label] ?? item[names.value] ?? ''))}
        startIndex={currentIndex}
        height={tips ? WHEEL_HEIGHT - TIPS_HEIGHT : WHEEL_HEIGHT}
        isVibrating={vibrateWhenScroll}
        onChange={(index) => {
          chosen = index;
        }}
      />
    </View>,
  );
};

const styles = Theme.createStyle({
  sheet: {
    width: Theme.SCREEN_WIDTH,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Theme.color_background,
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 52 },
  button: { height: 52, paddingHorizontal: 16, justifyContent: 'center' },
  cancel: { fontSize: 16, color: Theme.color_base_ },
  confirm: { fontSize: 16, color: Theme.color_system_btn },
  title: { flexShrink: 1, fontSize: Theme.smallerIfEnlarged(16), fontWeight: 'bold', color: Theme.color_theme_darker },
  tips: {
    minHeight: TIPS_HEIGHT,
    paddingVertical: 6,
    marginHorizontal: 16,
    paddingHorizontal: 8,
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: '#FFF5F2',
  },
  tipsText: { fontSize: 12, lineHeight: 18, color: '#FF5500' },
});
