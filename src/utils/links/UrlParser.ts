/** Finds the screen for a link from another app, a scanned code, an advert or a web page. */
export { getRouteParams } from './getRouteParams';
export { getUrlVars } from './getUrlVars';
export { handler, handleWebviewUrl } from './handler';
export { URL_TYPE, type UrlParseResult, type UrlType } from './linkTypes';
export { parser } from './parser';
export { parseUrlCompatible } from './parseUrlCompatible';
export { isTavoUrl } from './platformSites';
export { resolver } from './resolver';
export { handleAndroidLink, initUrlListener, removeUrlListener } from './urlListener';
