import { expect, it } from 'vitest';
import { propsAreEqual } from './propsAreEqual';

interface Props {
  data?: { price?: number; tags?: string[]; isFollowed?: boolean };
  onPress?: () => void;
  size?: number;
}

const press = (): void => undefined;
const drawn: Props = { data: { price: 5, tags: ['7'], isFollowed: false }, onPress: press, size: 1 };

it.each([
  ['the record was read again', { ...drawn, data: { ...drawn.data, tags: ['7'] } }, true],
  ['a field changed that is shown elsewhere', { ...drawn, data: { ...drawn.data, isFollowed: true } }, true],
  ['a shown field changed', { ...drawn, data: { ...drawn.data, tags: ['7', '101'] } }, false],
  ['the record came', { ...drawn, data: undefined }, false],
  ['a handler changed', { ...drawn, onPress: () => undefined }, false],
  ['a property went', { data: drawn.data, onPress: press }, false],
] as [string, Props, boolean][])('%s: the same is shown %#', (_case, next, isSame) => {
  expect(propsAreEqual<Props, 'data'>('data', ['price', 'tags'])(drawn, next)).toBe(isSame);
});
