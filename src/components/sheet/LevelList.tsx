import { useLayoutEffect, useRef } from 'react';
import { ScrollView, Text } from 'react-native';
import { PressArea } from '../form/PressArea';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';

interface Props<Row> {
  rows: readonly Row[];
  chosen?: number | string;
  onChoose: (row: Row) => void;
}

const ROW = 40;
/** The number of rows visible above the selected one. */
const ROWS_ABOVE = 4;

/** The choices of one level, scrolled to the selected one. */
export const LevelList = <Row extends { id: number | string; name: string }>({
  rows,
  chosen,
  onChoose,
}: Props<Row>) => {
  const list = useRef<ScrollView>(null);
  const chosenIndex = rows.findIndex(({ id }) => String(id) === String(chosen));
  const start = useRef(Math.max(0, chosenIndex - ROWS_ABOVE) * ROW);
  useLayoutEffect(() => list.current?.scrollTo({ y: start.current, animated: false }), []);
  return (
    <ScrollView ref={list} contentContainerStyle={styles.content}>
      {rows.map((row, index) => {
        const isChosen = index === chosenIndex;
        return (
          <PressArea key={row.id} role="radio" aria-checked={isChosen} onPress={() => onChoose(row)} style={styles.row}>
            <Text numberOfLines={1} style={[styles.name, isChosen && styles.chosen]}>
              {row.name}
            </Text>
            {isChosen && <ZIcon type={GLYPHS.tick} size={16} color={Theme.color_options_text} />}
          </PressArea>
        );
      })}
    </ScrollView>
  );
};

const styles = Theme.createStyle({
  content: { paddingBottom: 16 + Theme.BOTTOM_OFFSET },
  row: { height: ROW, flexDirection: 'row', alignItems: 'center', paddingLeft: 28, paddingRight: 20 },
  name: { flex: 1, fontSize: 14, lineHeight: 20, color: Theme.color_base_ },
  chosen: { fontWeight: Theme.text_weight_medium, color: Theme.color_options_text },
});
