import { describe, expect, it } from 'vitest';
import { marketplaceHost } from '@/components/image/ImageSize';
import { getHtmlContent } from './getHtmlContent';
import { getSquareSize } from './getSquareSize';
import { processImgSrc } from './processImgSrc';

it.each([
  [600, 620],
  [360, 360],
  [400, 450],
  [320, 360],
  [100, 240],
  [9999, 620],
])('a kit size of %d asks for a picture %d wide', (size, step) => {
  expect(getSquareSize(size)).toBe(step);
});

describe('picture addresses', () => {
  const thumbnail = /^<img loading="lazy" src ?= ?"(.*)_(?:240|360|450|620)x10000q90\.jpg">$/;

  it.each([
    [`<img src="https://${marketplaceHost}/a.jpg">`, `https://${marketplaceHost}/a.jpg`],
    [`<IMG src = '//${marketplaceHost}/a.jpg'>`, `https://${marketplaceHost}/a.jpg`],
    [`<img src=//${marketplaceHost}/a.jpg>`, `https://${marketplaceHost}/a.jpg`],
  ])('%s becomes a thumbnail', (html, address) => {
    expect(thumbnail.exec(processImgSrc(html))?.[1]).toBe(address);
  });

  it.each([
    ['<img src="//other.test/a.jpg">', '<img loading="lazy" src="https://other.test/a.jpg">'],
    ["<img src='http://other.test/a.jpg'>", '<img loading="lazy" src="https://other.test/a.jpg">'],
    ['', ''],
  ])('%s stays on its host', (html, expected) => {
    expect(processImgSrc(html)).toBe(expected);
  });
});

it.each([
  '<script>steal()</script>',
  '<meta http-equiv="refresh" content="0;url=https://evil.test">',
  '<META\nhttp-equiv=refresh content=0;https://evil.test>',
  '<link rel=stylesheet href="https://evil.test/a.css">',
  '<a/HREF = "https://evil.test" style="pointer-events:auto">领券</a>',
  '<map><area shape=rect coords=0,0,9,9 href=https://evil.test></map>',
])('%s leads a description nowhere', (html) => {
  const page = getHtmlContent(html);
  const [, policy = ''] = /Content-Security-Policy" content="([^"]*)"/.exec(page) ?? [];
  expect(policy).toMatch(/^default-src 'none'; script-src 'sha256-[\w+/=]{44}'; style-src 'unsafe-inline';/);
  const body = new DOMParser().parseFromString(page, 'text/html').body;
  expect(page.indexOf(policy)).toBeLessThan(page.indexOf('<body>'));
  expect(body.querySelectorAll('[href], meta')).toHaveLength(0);
});
