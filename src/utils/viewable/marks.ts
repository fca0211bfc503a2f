import { afterInteractions } from '@/components/base/afterInteractions';
import { deviceInfo } from '@/platform/device';

export interface MarkedRow {
  /** The row is on the screen or near it: its card shows all its badges. */
  isViewable?: boolean;
}

interface MarksChange<Row> {
  list: Row[];
  /** Called with the same list when a mark has changed. */
  callback: (list: Row[]) => void;
}

const WINDOW = 15;
const MUCH_MEMORY = 4 * 1024 ** 3;

/** How many rows beyond the screen are marked. Phones with little memory mark only the visible ones. */
const reach = deviceInfo.os === 'ios' || deviceInfo.totalMemory > MUCH_MEMORY ? WINDOW : 0;

/**
 * Returns a check for indexes: whether one is visible, or fewer than `n` before the first or after the last visible
 * one.
 */
export const nearby = (seen: readonly (boolean | undefined)[], n: number): ((place: number) => boolean) => {
  const first = seen.findIndex(Boolean);
  const last = seen.findLastIndex(Boolean);
  return (place) => Boolean(seen[place]) || (place < first && place > first - n) || (place > last && place < last + n);
};

/** Marks a list in place. Only a row whose mark changes is replaced, so that the other cards don't render again. */
export const markRows = <Row extends MarkedRow>(list: Row[], isMarked: (place: number) => boolean): boolean => {
  let isChanged = false;
  list.forEach((row, index) => {
    const isViewable = isMarked(index);
    if (Boolean(row.isViewable) === isViewable) return;
    list[index] = { ...row, isViewable };
    isChanged = true;
  });
  return isChanged;
};

const change = async <Row extends MarkedRow>(
  { list, callback }: MarksChange<Row>,
  isMarked: (place: number) => boolean,
): Promise<void> => {
  await afterInteractions();
  if (markRows(list, isMarked)) callback(list);
};

/** Marks the rows around those that the list view reports as visible, once no interaction is running. */
export const onViewableItemsChange = <Row extends MarkedRow>({
  viewableItems,
  ...rows
}: MarksChange<Row> & { viewableItems: readonly (boolean | undefined)[] }): void =>
  void change(rows, nearby(viewableItems, reach));

export const clearViewable = <Row extends MarkedRow>(rows: MarksChange<Row>): void => void change(rows, () => false);
