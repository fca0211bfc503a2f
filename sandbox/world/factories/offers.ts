/** What a factory does, in one of three groups. */
export interface Offer {
  id: number;
  group: 1 | 2 | 3;
  name: string;
}

/**
 * The first digit of an id is its group, which `offersAll` reads back: 打版, second in group 1, gets
 * 101. A group can hold 100 names at most.
 */
const offersOf = (group: Offer['group'], names: string): Offer[] =>
  names.split(' ').map((name, index) => ({ id: group * 100 + index, group, name }));

export const services = offersOf(1, '包工包料 打版 贴牌 小单快返 代发货 绣花印花');
export const processingMethods = offersOf(2, '来样加工 来料加工 清加工 水洗 尾部整烫');
export const foundryModels = offersOf(3, 'OEM ODM OBM');

export const offerGroups = [services, processingMethods, foundryModels];
