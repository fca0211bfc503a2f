import { useState } from 'react';
import { ChoiceGrid } from '@/filters/parts/ChoiceGrid';
import { SectionFrame } from '@/filters/parts/SectionFrame';
import { DrawerFoot } from '@/parts/drawer/DrawerFoot';
import { DrawerPage } from '@/parts/drawer/DrawerPage';
import { closeDrawer, openDrawer } from '@/parts/drawer/openDrawer';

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
  /** All bills. */
  none: BillFilters;
  sectionsFor: (filters: BillFilters) => readonly Section[];
  onConfirm: (filters: BillFilters) => void;
}

const BillFilter = ({ filters: initialFilters, none, sectionsFor, onConfirm }: Props) => {
  const [filters, setFilters] = useState(initialFilters);
  const choose = (change: Partial<BillFilters>): void => {
    const next = { ...filters, ...change };
    const hasState = sectionsFor(next).some(({ field }) => field === 'state');
    setFilters(hasState ? next : { ...next, state: none.state });
  };
  const confirm = (): void => {
    onConfirm(filters);
    closeDrawer();
  };
  return (
    <DrawerPage foot={<DrawerFoot isAtEdge onReset={() => setFilters(none)} onConfirm={confirm} />}>
      {sectionsFor(filters).map(({ title, field, choices }) => (
        <SectionFrame key={field} title={title}>
          <ChoiceGrid
            isSingle
            columns={3}
            choices={choices.map(({ value, name }) => ({
              name,
              isChosen: filters[field] === value,
              onPress: () => choose({ [field]: value }),
            }))}
          />
        </SectionFrame>
      ))}
    </DrawerPage>
  );
};

export const openBillFilter = (modalKey: string, props: Props): void => openDrawer(modalKey, <BillFilter {...props} />);
