import type { AdOperationType as OperationType, AdStatus as Status } from '@/framework/api/records/points';

/** Who puts the advert into a bought slot: the stall in the app, or the platform's staff. */
export const AdOperationType = { auto: 0, manual: 1 } as const satisfies Record<string, OperationType>;

export const AdStatus = { offshelf: 0, onshelf: 1, waitProccess: 2 } as const satisfies Record<string, Status>;

export const AdStatusMap: ReadonlyMap<Status, string> = new Map([
  [AdStatus.offshelf, '已下架'],
  [AdStatus.onshelf, '已上架'],
  [AdStatus.waitProccess, '待添加'],
]);
