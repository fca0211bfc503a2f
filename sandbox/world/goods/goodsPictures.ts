import type { Goods } from './goods';

/** A goods in one of its colours. */
export const goodsPicture = ({ garment, colours, picture }: Goods, color = colours[0], turn = 0): string =>
  `/pictures/goods/${garment}/${color}/${picture + turn}.jpg`;

/** What a description shows beside the main pictures: details, and each colour once more. */
export const descriptionPictures = (goods: Goods): string[] => [
  ...[2, 3, 4].map((turn) => goodsPicture(goods, goods.colours[0], turn)),
  ...goods.colours.slice(1).map((color) => goodsPicture(goods, color, 1)),
];

/** The main picture, a second view, and one for each further colour. */
export const goodsPictures = (goods: Goods): string[] => [
  goodsPicture(goods),
  goodsPicture(goods, goods.colours[0], 1),
  ...goods.colours.slice(1).map((color) => goodsPicture(goods, color)),
];
