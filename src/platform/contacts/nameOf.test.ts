import { expect, it } from 'vitest';
import { nameOf } from './nameOf';

it.each([
  [{ name: '林小满', firstName: '小满', lastName: '林' }, '林小满'],
  [{ firstName: '小满', lastName: '林' }, '林小满'],
  [{ firstName: '林姐' }, '林姐'],
  [{ firstName: 'Anna', middleName: 'Maria', lastName: 'Rossi' }, 'Anna Maria Rossi'],
  [{ company: '四季青服装' }, '四季青服装'],
  [{}, ''],
])('writes %o as %s', (contact, name) => expect(nameOf(contact)).toBe(name));
