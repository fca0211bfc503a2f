import { useState } from 'react';
import { ChoiceGrid } from '../../../filters/parts/ChoiceGrid';
import { SectionFrame } from '../../../filters/parts/SectionFrame';
import { DrawerFoot } from '../../../parts/drawer/DrawerFoot';
import { DrawerPage } from '../../../parts/drawer/DrawerPage';
import { closeDrawer, openDrawer } from '../../../parts/drawer/openDrawer';

/** Without a value: all of them. */
export interface BillChoice {
  value: string | undefined;
  name: string;
}

/** The kinds and states that bills can be filtered by. */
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

const BillFilter = ({ filters: initialFilters, sectionsFor, onConfirm }: Props) => {
  const [filters, setFilters] = useState(initialFilters);
  const confirm = (): void => {
    onConfirm(filters);
    closeDrawer();
  };
  return (
    <DrawerPage foot={<DrawerFoot isAtEdge onReset={() => setFilters(initialFilters)} onConfirm={confirm} />}>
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
    </DrawerPage>
  );
};

export const openBillFilter = (modalKey: string, props: Props): void => openDrawer(modalKey, <BillFilter {...props} />);
