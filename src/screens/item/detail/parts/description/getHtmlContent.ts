import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import * as Theme from '../../../../../components/theme/Theme';
import { pageScript } from '../../../../../components/web/pageScript';
import { processImgSrc } from './processImgSrc';

const ownScript = `'sha256-${btoa(String.fromCharCode(...sha256(utf8ToBytes(pageScript))))}'`;

/** The description comes from outside: of all scripts only the app's own runs, and no page opens inside it. */
const policy = `script-src ${ownScript}; frame-src 'none'; object-src 'none'; base-uri 'none'; form-action 'none'`;

const width = `${Theme.SCREEN_WIDTH}px`;

const style = `
body { margin: 0; padding: 0; font: 15px/1.7 -apple-system, Roboto, 'PingFang SC', 'Noto Sans CJK SC', sans-serif; color: ${Theme.color_base_}; }
p { width: ${width} !important; margin-left: 0 !important; margin-right: 0 !important; padding-left: 0 !important; padding-right: 0 !important; }
div, img, table, video { display: block !important; width: ${width} !important; height: auto !important; margin: 0 !important; padding: 0 !important; border: 0 !important; overflow: auto; }
/* A picture keeps a square free until it comes, so that those further down wait for their turn. */
img { aspect-ratio: auto 1 / 1; }
a { pointer-events: none; }`;

/** The page that shows a description across the whole screen. */
export const getHtmlContent = (body: string): string => `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="${policy}">
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<style>${style}</style>
</head>
<body>${processImgSrc(body)}</body>
</html>`;
