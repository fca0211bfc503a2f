import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { closeSliderInside } from '../../../components/overlay/Slider';
import * as Theme from '../../../components/theme/Theme';
import { ChoiceGrid } from '../../../filters/parts/ChoiceGrid';
import { PanelFooter } from '../../../filters/parts/PanelFooter';
import { SectionFrame } from '../../../filters/parts/SectionFrame';
import { slideIn } from '../../../filters/parts/slideIn';

/** Without a value: all of them. */
export interface BillChoice {
  value: string | undefined;
  name: string;
}

/** What bills are for, and how they stand. */
export interface BillFilters {
  kind: string | undefined;
  state: string | undefined;
}

interface Section {
  title: string;
  field: keyof BillFilters;
  choices: readonly BillChoice[];
}

interface Props {
  filters: BillFilters;
  sectionsFor: (filters: BillFilters) => readonly Section[];
  onConfirm: (filters: BillFilters) => void;
}

const BillFilter = ({ filters: given, sectionsFor, onConfirm }: Props) => {
  const [filters, setFilters] = useState(given);
  const confirm = (): void => {
    onConfirm(filters);
    closeSliderInside();
  };
  return (
    <View style={styles.panel}>
      <ScrollView style={styles.list}>
        {sectionsFor(filters).map(({ title, field, choices }) => (
          <SectionFrame key={field} title={title}>
            <ChoiceGrid
              isSingle
              columns={3}
              choices={choices.map(({ value, name }) => ({
                name,
                isChosen: filters[field] === value,
                onPress: () => setFilters({ ...filters, [field]: value }),
              }))}
            />
          </SectionFrame>
        ))}
      </ScrollView>
      <PanelFooter isAtEdge onReset={() => setFilters(given)} onConfirm={confirm} />
    </View>
  );
};

export const openBillFilter = (modalKey: string, props: Props): void => slideIn(modalKey, <BillFilter {...props} />);

const styles = Theme.createStyle({
  panel: { flex: 1, paddingTop: Theme.TOP_OFFSET, backgroundColor: Theme.color_background_gray },
  list: { flex: 1 },
});
