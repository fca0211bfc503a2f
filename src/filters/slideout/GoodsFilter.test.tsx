import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { giveRoom } from '../../../tests/giveRoom';
import { addFault } from '../../../sandbox/world/faults';
import { signInAs } from '../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { ApiClient } from '../../framework/api/ApiClient';
import type { Dictionary } from '../../framework/api/records/dictionary';
import { API_HEADER } from '../../framework/config/enums/constants';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { Store } from '../../framework/store/Store';
import { GoodsFilter, type GoodsFilterProps } from './GoodsFilter';
import type { GoodsFilterParams } from './GoodsFilterParams';

const sandbox = startSandbox();
giveRoom();

beforeEach(async () => {
  signInAs(sandbox, 'buyer-full');
  const { data } = await ApiClient.common.getDictionary({}, API_HEADER.V2);
  Store.update(STATEKEYS.DICTIONARY, data as Dictionary);
});

const open = (props: Partial<GoodsFilterProps>) => {
  const onUpdate = vi.fn<(params: GoodsFilterParams) => void>();
  const view = render(
    <GoodsFilter
      sections={['price', 'color']}
      params={{}}
      onUpdate={onUpdate}
      onConfirm={() => undefined}
      {...props}
    />,
  );
  return { onUpdate, ...view };
};
const press = (role: string, name: string) => fireEvent.click(screen.getByRole(role, { name }));
const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

it('tells of every choice at once, but of a price once it is typed', async () => {
  const { onUpdate } = open({});
  press('checkbox', '黑色');
  expect(onUpdate.mock.lastCall).toEqual([{ color: '黑色' }]);
  type('最低价', '300');
  type('最高价', '200');
  expect(onUpdate).toHaveBeenCalledTimes(1);
  fireEvent.blur(screen.getByLabelText('最低价'));
  await waitFor(() => expect(onUpdate.mock.lastCall?.[0]).toMatchObject({ price_egt: 200, price_elt: 200 }));
});

it('shows the colours as soon as they are known', () => {
  const dictionary = Store.get(STATEKEYS.DICTIONARY);
  Store.update(STATEKEYS.DICTIONARY, undefined);
  open({});
  expect(screen.queryByRole('checkbox', { name: '黑色' })).toBeNull();
  act(() => Store.update(STATEKEYS.DICTIONARY, dictionary));
  expect(screen.getByRole('checkbox', { name: '黑色' })).toBeTruthy();
});

it('counts a price that was being typed when the panel closed', () => {
  const { onUpdate, unmount } = open({});
  type('最高价', '90');
  unmount();
  expect(onUpdate.mock.lastCall?.[0].price_elt).toBe(90);
});

it('returns to what the list began with', () => {
  const { onUpdate } = open({ params: { color: '黑色', price_elt: 30 }, start: { color: '白色' } });
  fireEvent.click(screen.getByText('重置'));
  expect(onUpdate.mock.calls).toEqual([[{ color: '白色' }]]);
  expect(screen.getByRole('checkbox', { name: '白色' }).getAttribute('aria-checked')).toBe('true');
});

it('offers the parts of the category that is chosen, and asks again where a list could not be had', async () => {
  addFault(sandbox.world, { on: 'cate.list', code: 90000, times: 1 });
  const { onUpdate } = open({ sections: ['category'], siteId: 42 });
  fireEvent.click(await screen.findByText('重新加载'));
  fireEvent.click(await screen.findByRole('radio', { name: '女装' }));
  fireEvent.click(await screen.findByRole('radio', { name: 'T恤' }));
  expect(onUpdate.mock.lastCall?.[0]).toMatchObject({ cate_id: 131, sourse_cid: '16', sourse_sub_cid: '50000671' });
  fireEvent.click(screen.getByRole('radio', { name: '全部' }));
  expect(onUpdate.mock.lastCall?.[0]).toMatchObject({ cate_id: undefined, sub_cate_id: undefined });
});

it('offers the bags of the site for bags, which has no other category', async () => {
  open({ sections: ['category'], siteId: 55 });
  expect((await screen.findAllByRole('radio')).length).toBeGreaterThan(3);
});
