/** The sizes that goods of one kind come in. */
const ranges = {
  letters: ['S', 'M', 'L', 'XL', '2XL'],
  large: ['XL', '2XL', '3XL', '4XL', '5XL'],
  waists: ['26', '27', '28', '29', '30', '31', '32'],
  children: ['90', '100', '110', '120', '130', '140', '150'],
  womenShoes: ['35', '36', '37', '38', '39', '40'],
  menShoes: ['39', '40', '41', '42', '43', '44'],
  single: ['均码'],
  home: ['30x50cm', '45x45cm', '50x70cm', '60x60cm'],
} as const;

export type SizeRange = keyof typeof ranges;

const isShoe = (garment: string): boolean => ['sneakers', 'loafers', 'boots'].includes(garment);
const isWithoutSize = (garment: string): boolean => /^bag-|^backpack$|^throw$|^vase$/.test(garment);

/** In categories with more than clothes, the drawing decides on the sizes. */
export const sizesFor = (range: SizeRange, garment: string): readonly string[] => {
  if (isWithoutSize(garment)) return ranges.single;
  if (isShoe(garment)) return range === 'womenShoes' ? ranges.womenShoes : ranges.menShoes;
  return range === 'letters' && garment.startsWith('jeans') ? ranges.waists : ranges[range];
};

/** Every size that a goods can have, as the filters offer them. */
export const allSizes: readonly string[] = [...new Set(Object.values(ranges).flat())];
