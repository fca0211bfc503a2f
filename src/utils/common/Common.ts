/** Helpers that belong to no domain. */
export { clearOrderCodeSiteShortName } from './clearOrderCodeSiteShortName';
export { delayPromise } from './delayPromise';
export { filterHtmlText } from './filterHtmlText';
export { formatPrice } from './formatPrice';
export { formatStrToJson } from './formatStrToJson';
export { friendlyTipsForError } from './friendlyTipsForError';
export { getShuffleList } from './getShuffleList';
export { getUUID } from './getUUID';
export { isAsyncFunc } from './isAsyncFunc';
export { parsePrice } from './parsePrice';
export { runAfterInteractionWrapper } from './runAfterInteractionWrapper';
export { stringToArray } from './stringToArray';
