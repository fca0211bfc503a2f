import type { PointsInfo, PointsLevel } from '@/framework/api/records/points';

interface LevelProgress {
  /** Progress towards the next level, from 0 to 1. */
  ratio: number;
  /** Points missing for the next level; absent at the highest. */
  remaining?: number;
}

export const levelProgress = (
  { level, accumulatedPoints }: Pick<PointsInfo, 'level' | 'accumulatedPoints'>,
  levels: readonly PointsLevel[],
): LevelProgress => {
  const pointsForLevel = (target: number): number => levels.find((one) => one.level === target)?.upgradePoints ?? 0;
  const base = pointsForLevel(level);
  const next = pointsForLevel(level + 1);
  if (!next) return { ratio: 0 };
  const share = (accumulatedPoints - base) / (next - base);
  return { ratio: Math.min(1, Math.max(0, share)), remaining: Math.max(0, next - accumulatedPoints) };
};
