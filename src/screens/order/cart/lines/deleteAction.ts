import { subTotalNum } from '../data/subTotalNum';
import { changeInvalidLines, changeShops, findLine } from './cartLists';

/** Removes lines that the server has deleted. */
export const deleteAction = (ids: readonly number[], isInvalid = false): void => {
  const isKept = ({ id }: { id: number }): boolean => !ids.includes(id);
  const deletedCount = ids.filter((id) => findLine(id)).length;
  if (isInvalid) changeInvalidLines((lines) => lines.filter(isKept));
  else changeShops((lines) => lines.filter(isKept));
  subTotalNum(deletedCount);
};
