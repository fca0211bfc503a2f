import { act, render } from '@testing-library/react';
import { use } from 'react';
import { expect, it } from 'vitest';
import {
  BottomTabBarLayoutContext,
  BottomTabBarLayoutProvider,
  type TabBarLayoutContext,
} from './BottomTabBarLayoutContext';

it('draws the pages again only when the bar has moved', () => {
  const seen: TabBarLayoutContext[] = [];
  const Page = () => {
    seen.push(use(BottomTabBarLayoutContext));
    return null;
  };
  render(
    <BottomTabBarLayoutProvider>
      <Page />
    </BottomTabBarLayoutProvider>,
  );
  const bar = { x: 0, y: 730, width: 375, height: 82 };
  const report = (layout: typeof bar) => act(() => seen.at(-1)!.updateLayout!(layout));
  report(bar);
  report({ ...bar });
  report({ ...bar, height: 0 });
  expect(seen.map(({ layout }) => layout?.height)).toEqual([undefined, 82, 0]);
});
