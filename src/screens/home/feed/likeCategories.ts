import { ApiClient } from '@/framework/api/ApiClient';
import type { LikeCategories } from '@/framework/api/records/category';
import { stateKey, type StateKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';

/** One chip of "猜你喜欢". */
export interface LikeCategory {
  name: string;
  pid?: number;
  /** Absent for "全部". */
  cid?: number;
  /** Within the platform's own classification, the number that free-shipping goods go by. */
  cid2?: number;
  /** True for the platform's own classification, false for Taobao's. */
  isVosk?: boolean;
}

export const ALL: LikeCategory = { name: '全部' };
const BATCH = '10';

const choiceKey = (zdid: number): StateKey<LikeCategory> =>
  stateKey(`${STATEKEYS.TEMP_SELECTED_LIKE_CATEGORY}_${zdid}`);

/** People can object to recommendations that go by what they look at. */
export const isPersonal = (): boolean => Store.get(STATEKEYS.PERSONAL_SWITCH) ?? true;

/** The category last selected on a site; one stored in an older format is ignored. */
export const readChoice = (zdid: number): LikeCategory | undefined => {
  if (!isPersonal()) return undefined;
  const choice = Store.get(choiceKey(zdid)) || undefined;
  return choice?.isVosk === undefined ? undefined : choice;
};

/** Stores the selected category and returns it; "全部" is stored as none. */
export const storeChoice = (zdid: number, category: LikeCategory): LikeCategory | undefined => {
  const choice = category.cid === undefined ? undefined : category;
  Store.update(choiceKey(zdid), choice);
  return choice;
};

/** "全部" first, then the choice, then what the platform suggests besides. */
export const toChips = (answer: Partial<LikeCategories> | undefined, choice?: LikeCategory): LikeCategory[] => [
  ALL,
  ...(choice ? [choice] : []),
  ...(answer?.catArr ?? [])
    .filter(({ cid }) => cid !== choice?.cid)
    .map(({ parentCid, cid, name }) => ({ pid: parentCid, cid, name, isVosk: false })),
  ...(answer?.classifyArr ?? [])
    .filter(({ classifyId, cid }) => classifyId !== choice?.cid || cid !== choice.cid2)
    .map(({ pid, classifyId, cid, displayName }) => ({
      pid,
      cid: classifyId,
      cid2: cid,
      name: displayName,
      isVosk: true,
    })),
];

export const isChosen = (chip: LikeCategory, choice?: LikeCategory): boolean => chip.cid === choice?.cid;

export const chipKey = ({ isVosk, cid }: LikeCategory): string => `${isVosk ? 'vosk' : 'taobao'}_${cid}`;

export const fetchChips = async (zdid: number): Promise<LikeCategory[]> => {
  const { data } = await ApiClient.promote.getLikeCategories({ siteID: zdid, limit: BATCH });
  return toChips(data, readChoice(zdid));
};
