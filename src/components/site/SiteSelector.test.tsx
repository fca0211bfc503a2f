import { act, render } from '@testing-library/react';
import { expect, it } from 'vitest';
import type { Site } from '@/framework/api/records/site';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { SiteSelector, syncCurrentSiteInfo } from './SiteSelector';

it('names the current site', () => {
  new Store({ state: { site: {} } });
  const { container } = render(<SiteSelector />);
  expect(container.textContent).toContain('广州');
  act(() => Store.update(STATEKEYS.SITE_LIST, [{ zdid: 43, zd_name: '杭州' }] as Site[]));
  act(() => syncCurrentSiteInfo(43));
  act(() => syncCurrentSiteInfo(99));
  expect(container.textContent).toContain('杭州');
});
