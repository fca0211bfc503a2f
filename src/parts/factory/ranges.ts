/** A choice with two bounds; a maximum of 0 means no upper bound. */
export interface FigureRange {
  name: string;
  min: number;
  max: number;
}

export const employeeRanges: readonly FigureRange[] = [
  { name: '50人以下', min: 0, max: 50 },
  { name: '51-100人', min: 51, max: 100 },
  { name: '101-300人', min: 101, max: 300 },
  { name: '301-600人', min: 301, max: 600 },
  { name: '601-800人', min: 601, max: 800 },
  { name: '800人以上', min: 801, max: 0 },
];

export const yearRanges: readonly FigureRange[] = [
  { name: '3年以下', min: 0, max: 2 },
  { name: '3-5年', min: 3, max: 5 },
  { name: '6-10年', min: 6, max: 10 },
  { name: '11-20年', min: 11, max: 20 },
  { name: '21-30年', min: 21, max: 30 },
  { name: '30年以上', min: 31, max: 0 },
];

export const orderRanges: readonly FigureRange[] = [
  { name: '1-100件', min: 1, max: 100 },
  { name: '101-500件', min: 101, max: 500 },
  { name: '501-1500件', min: 501, max: 1500 },
  { name: '1501-3000件', min: 1501, max: 3000 },
  { name: '3000件以上', min: 3001, max: 0 },
];
