import { useLayoutEffect, useRef } from 'react';
import { ScrollView, Text } from 'react-native';
import { PressArea } from '../../../../components/form/PressArea';
import { GLYPHS } from '../../../../components/icon/GLYPHS';
import { ZIcon } from '../../../../components/icon/ZIcon';
import * as Theme from '../../../../components/theme/Theme';
import type { Region } from '../../../../framework/api/records/address';

interface Props {
  regions: readonly Region[];
  chosen?: string;
  onChoose: (region: Region) => void;
}

const ROW = 40;
/** Rows that stay above the chosen one. */
const ROWS_ABOVE = 4;

/** The regions of one level. It begins where the chosen one can be seen. */
export const RegionList = ({ regions, chosen, onChoose }: Props) => {
  const list = useRef<ScrollView>(null);
  const place = regions.findIndex(({ id }) => id === chosen);
  const start = useRef(Math.max(0, place - ROWS_ABOVE) * ROW);
  useLayoutEffect(() => list.current?.scrollTo({ y: start.current, animated: false }), []);
  return (
    <ScrollView ref={list} contentContainerStyle={styles.content}>
      {regions.map((region) => {
        const isChosen = region.id === chosen;
        return (
          <PressArea
            key={region.id}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onChoose(region)}
            style={styles.row}
          >
            <Text numberOfLines={1} style={[styles.name, isChosen && styles.chosen]}>
              {region.name}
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
