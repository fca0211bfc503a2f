import { render } from '@testing-library/react';
import { useLayoutEffect } from 'react';
import { expect, it } from 'vitest';
import { useRowsInSteps } from './useRowsInSteps';

it('a long page stands with its first rows, and gets the others a few at a time', () => {
  const pictures: number[] = [];
  const Page = () => {
    const count = useRowsInSteps(40);
    useLayoutEffect(() => void pictures.push(count));
    return null;
  };
  render(<Page />);
  expect(pictures).toEqual([12, 22, 32, 40]);
});
