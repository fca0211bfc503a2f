import { employeeRanges } from './ranges';

/** The figures of a factory, in the order of `figureNames`. */
export const DataType = {
  area: 0,
  employeesCount: 1,
  establishYear: 2,
  annualTurnover: 3,
  dailyCount: 4,
  reserveCount: 5,
} as const;

export type DataType = (typeof DataType)[keyof typeof DataType];

export const figureNames = ['厂房面积', '员工人数', '成立年限', '年交易额', '日产量', '起订量'] as const;

interface Figure {
  name?: string;
  value: string;
  unit: string;
}

/** Splits the name of a range, "51-100人", into its numbers and its unit. */
const asRange = (most: number): { value: string; unit: string } | undefined => {
  const range = employeeRanges.find(({ min, max }) => min <= most && (max >= most || max === 0));
  const [, value, unit] = /^(\d+(?:-\d+)?)(\D+)$/.exec(range?.name ?? '') ?? [];
  return value && unit ? { value, unit } : undefined;
};

/** One figure of a factory as it is shown: the upper bound, or the range for the number of employees. */
export const getFormatedOverview = (
  type: DataType | undefined,
  _min: number | undefined,
  max: number | undefined,
  unit: string,
): Figure => {
  const name = type === undefined ? undefined : figureNames[type];
  const range = type === DataType.employeesCount && max !== undefined ? asRange(max) : undefined;
  return { name, value: String(Math.round(max || 0)), unit, ...range };
};
