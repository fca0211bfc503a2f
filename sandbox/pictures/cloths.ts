/** Cloth colours by the name that a stall gives them. */
export const clothColours = {
  白色: '#f3f1ec',
  黑色: '#2b2d33',
  灰色: '#a9adb3',
  杏色: '#e6d3b8',
  卡其: '#c8ad82',
  粉色: '#eab8bf',
  红色: '#b5343c',
  蓝色: '#7f9fc4',
  藏青: '#2e3a5c',
  绿色: '#7f9f86',
  紫色: '#a795c2',
  黄色: '#e9cf7d',
  '浅卡其色（加绒加厚款）奶茶杏': '#d3b894',
  '黑色【现货当天发】高品质不起球': '#34353a',
  '雾霾蓝（长款过膝）送同色腰带': '#8fa3b5',
} as const;

/** As the drawings take it; a colour that isn't known leaves a garment in its own. */
export const clothOf = (colour: string): string | undefined => clothColours[colour as keyof typeof clothColours];

/** A cloth too pale for a light background. */
export const isPale = (cloth = '#000000'): boolean => Number(`0x${cloth.slice(3, 5)}`) > 195;
