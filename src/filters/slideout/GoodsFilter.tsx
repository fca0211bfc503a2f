import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { useStored } from '../../framework/store/useStored';
import { passLogin } from '../../utils/user/passLogin';
import type { FilterItem } from '../FilterPanel';
import { LoadedSection } from '../parts/LoadedSection';
import { DrawerFoot } from '../../parts/drawer/DrawerFoot';
import { DrawerPage } from '../../parts/drawer/DrawerPage';
import { choose, chosenIn, isSameParams, uncrossed } from './choices';
import type { GoodsFilterParams } from './GoodsFilterParams';
import { goodsPanels, type GoodsOffer } from './goodsPanels';

export interface GoodsFilterProps extends GoodsOffer {
  /** What the list is filtered by now. */
  params: GoodsFilterParams;
  /** What "重置" returns to: nothing, unless the list begins with something. */
  start?: GoodsFilterParams;
  /** Called after every choice: the list behind the panel follows at once. */
  onUpdate: (params: GoodsFilterParams) => unknown;
  onConfirm: () => unknown;
}

const NOTHING: GoodsFilterParams = {};

/** All that a goods list can be filtered by, one below the other. */
export const GoodsFilter = ({ params: given, start = NOTHING, onUpdate, onConfirm, ...offer }: GoodsFilterProps) => {
  // The panels read it: at a first start it may come while they stand.
  useStored(STATEKEYS.DICTIONARY);
  const [params, setParams] = useState(given);
  const latest = useRef(given);
  const reported = useRef(given);

  const report = (): void => {
    if (isSameParams(latest.current, reported.current)) return;
    reported.current = latest.current;
    onUpdate(latest.current);
  };
  const take = (next: GoodsFilterParams): void => {
    latest.current = next;
    setParams(next);
  };
  const press = async (item: FilterItem, isChosen: boolean, isTyping?: boolean): Promise<void> => {
    if (item.values[0]?.type === 'like' && !(await passLogin())) return;
    take(choose(latest.current, item, isChosen));
    if (!isTyping) report();
  };
  const reset = (): void => {
    take(start);
    report();
  };

  /** Who closes the panel out of a price field has chosen that price. */
  const finish = (): void => {
    take(uncrossed(latest.current));
    report();
  };
  const leave = useEffectEvent(finish);
  useEffect(() => () => leave(), []);
  const confirm = (): unknown => {
    finish();
    return onConfirm();
  };

  return (
    <DrawerPage foot={<DrawerFoot isAtEdge confirmText="完成" onReset={reset} onConfirm={confirm} />}>
      {goodsPanels(params, offer).map((panel) => (
        <LoadedSection
          key={panel.key}
          panel={panel}
          chosenIn={(section) => chosenIn(params, section)}
          onSelectChanged={press}
        />
      ))}
    </DrawerPage>
  );
};
