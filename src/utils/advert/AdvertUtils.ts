export { getCommonAdvertByRulesId } from './getCommonAdvertByRulesId';
export { getMobileAdvert } from './getMobileAdvert';
export { onAdPress } from './onAdPress';
export { targetType } from './targetType';
