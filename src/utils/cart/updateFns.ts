export type UpdateFn = () => unknown;

/** How the mounted cart screens refresh themselves; the last one is in front. */
export const updateFns: UpdateFn[] = [];

export const pushUpdateFn = (refresh: UpdateFn): void => void updateFns.push(refresh);

export const popUpdateFn = (): UpdateFn | undefined => updateFns.pop();
