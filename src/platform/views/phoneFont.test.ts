import { expect, it } from 'vitest';
import { withPhoneFont } from './phoneFont';

it.each([
  [undefined, { fontFamily: 'System' }],
  [[{ fontWeight: '700' }, { fontWeight: '600' }], { fontFamily: 'System', fontWeight: 'bold' }],
  [{ fontWeight: '500' }, { fontFamily: 'System', fontWeight: '500' }],
  [
    { fontFamily: 'icons', fontWeight: '600' },
    { fontFamily: 'icons', fontWeight: '600' },
  ],
])('draws %j in the font it is measured in, and bold words bold', (style, drawn) => {
  expect(withPhoneFont(style)).toEqual(drawn);
});
