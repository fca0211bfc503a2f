import { memo } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { emojiData } from './emojiData';

interface Props {
  onChoose: (emoji: string) => void;
  onDelete: () => void;
}

const COLUMNS = 8;

export const EmojiBoard = memo(function EmojiBoard({ onChoose, onDelete }: Props) {
  return (
    <View style={styles.board}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.emojis}>
        {emojiData.map(([id, native]) => (
          <PressArea key={id} keepsFocus aria-label={native} onPress={() => onChoose(native)} style={styles.cell}>
            <Text style={styles.emoji}>{native}</Text>
          </PressArea>
        ))}
      </ScrollView>
      <PressArea keepsFocus aria-label="删除一个字" onPress={onDelete} style={styles.delete}>
        <ZIcon type={GLYPHS.eraseCharacter} size={22} color={Theme.color_base_} />
      </PressArea>
    </View>
  );
});

const styles = Theme.createStyle({
  board: { flex: 1 },
  emojis: { flexDirection: 'row', flexWrap: 'wrap', padding: 8, paddingBottom: 64 },
  cell: {
    width: (Theme.SCREEN_WIDTH - 16) / COLUMNS,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  emoji: { fontSize: 24, lineHeight: 32 },
  delete: {
    ...Theme.depth.floating,
    position: 'absolute',
    right: 16,
    bottom: 16,
    width: 52,
    height: 44,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.color_background,
  },
});
