/** The colours that goods come in; the drawings know their cloth by these names. */
export const colours = ['白色', '黑色', '灰色', '杏色', '卡其', '粉色', '红色', '蓝色', '藏青', '绿色', '紫色', '黄色'];

/** The colours of garments that don't come in all of them. */
const coloursOfGarment: Record<string, string[]> = {
  'jeans-wide': ['蓝色', '藏青', '黑色', '灰色', '白色'],
  'jeans-slim': ['蓝色', '黑色', '灰色', '藏青', '白色'],
  'jacket-denim': ['蓝色', '藏青', '黑色', '白色'],
  'skirt-denim': ['蓝色', '藏青', '黑色', '白色'],
  'trousers-suit': ['黑色', '灰色', '杏色', '卡其', '藏青'],
  blazer: ['黑色', '灰色', '杏色', '卡其', '藏青'],
  'coat-wool': ['杏色', '卡其', '灰色', '黑色', '藏青', '红色'],
  'coat-wrap': ['杏色', '卡其', '灰色', '黑色', '藏青', '红色'],
  'coat-duffle': ['杏色', '卡其', '灰色', '黑色', '藏青', '红色'],
  'coat-round': ['杏色', '卡其', '灰色', '黑色', '藏青', '红色'],
  'coat-trench': ['卡其', '杏色', '黑色', '藏青'],
  sneakers: ['白色', '黑色', '灰色', '杏色', '粉色', '蓝色'],
  loafers: ['黑色', '白色', '杏色', '卡其', '红色'],
  boots: ['黑色', '卡其', '杏色', '白色'],
};

export const coloursFor = (garment: string): readonly string[] => coloursOfGarment[garment] ?? colours;
