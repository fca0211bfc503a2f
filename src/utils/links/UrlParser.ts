/** Where links lead: from other apps, scanned codes, adverts and web pages alike. */
export { getRouteParams } from './getRouteParams';
export { getUrlVars } from './getUrlVars';
export { handler, handleWebviewUrl } from './handler';
export { URL_TYPE, type UrlParseResult, type UrlType } from './linkTypes';
export { parser } from './parser';
export { parseUrlCompatible } from './parseUrlCompatible';
export { isTavoUrl } from './platformSites';
export { resolver } from './resolver';
export { handleAndroidLink, initUrlListener, removeUrlListener } from './urlListener';
