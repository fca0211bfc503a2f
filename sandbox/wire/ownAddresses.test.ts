import { expect, test } from 'vitest';
import { jsonResponse, textResponse } from './message';
import { inOwnPaths, withSandboxUrls } from './ownAddresses';

const address = 'http://phone.example:8790/sandbox';
const request = {
  method: 'GET',
  url: new URL('http://phone.example:8790/v5'),
  address,
  headers: {},
  body: new Uint8Array(),
};

test.each([
  ['a field', { img: '/pictures/a.jpg' }, { img: `${address}/pictures/a.jpg` }],
  [
    'a list that is one text',
    ['/pictures/a.jpg;/pictures/b.jpg'],
    [`${address}/pictures/a.jpg;${address}/pictures/b.jpg`],
  ],
  ['a page inside an answer', '<img src="/pictures/a.jpg">', `<img src="${address}/pictures/a.jpg">`],
  ['an address elsewhere', 'http://other.example/pictures/a.jpg', 'http://other.example/pictures/a.jpg'],
  ['a path of the app', '/order/pages/1', '/order/pages/1'],
])('%s', (_what, answered, received) => {
  expect(JSON.parse(String(withSandboxUrls(jsonResponse(answered), request).body))).toEqual(received);
});

test('a page', () => {
  const page = withSandboxUrls(textResponse('<a href="/pages/b">', 200, 'text/html'), request);
  expect(page.body).toBe(`<a href="${address}/pages/b">`);
});

test.each([
  ['by the address that it gave out', `${address}/pictures/a.jpg`, '/pictures/a.jpg'],
  ['under another host', 'https://pictures.example/videos/7/a.mp4', '/videos/7/a.mp4'],
  [
    'in a list that is one text',
    `${address}/pictures/a.jpg,${address}/pictures/b.jpg`,
    '/pictures/a.jpg,/pictures/b.jpg',
  ],
  ['but no address elsewhere', 'https://other.example/a.jpg', 'https://other.example/a.jpg'],
])('knows its files %s', (_what, sent, known) => {
  expect(inOwnPaths({ list: [sent] })).toEqual({ list: [known] });
});
