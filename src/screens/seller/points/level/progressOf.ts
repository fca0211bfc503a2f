import type { PointsInfo, PointsLevel } from '../../../../framework/api/records/points';

interface LevelProgress {
  /** Of the way to the next level, from 0 to 1. */
  share: number;
  /** Points that the next level still takes; nothing where none follows. */
  remaining?: number;
}

export const progressOf = (
  { level, accumulatedPoints }: Pick<PointsInfo, 'level' | 'accumulatedPoints'>,
  levels: readonly PointsLevel[],
): LevelProgress => {
  const from = (wanted: number): number => levels.find((one) => one.level === wanted)?.upgradePoints ?? 0;
  const base = from(level);
  const next = from(level + 1);
  if (!next) return { share: 0 };
  const share = (accumulatedPoints - base) / (next - base);
  return { share: Math.min(1, Math.max(0, share)), remaining: Math.max(0, next - accumulatedPoints) };
};
