/*
 * Checks which parts of `HeaderSearchBand` appear for its props and the current site, and what its
 * back buttons call. Each test starts from a new store whose site is 43, and the first one changes
 * that site while the band is mounted. Spies stand in for the picture search and for
 * `Navigator.back`, so presses are counted without really searching or navigating.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { HeaderSearchBand } from './HeaderSearchBand';
import { searchBandServices } from './searchBandServices';

const site = (zdid: number, zd_name: string) => ({ zdid, zd_name, zd_prefix: '', zd_desc: '' });
/**
 * Searches anew at each call and gives null if there is no button, so it serves the check for
 * absence as well as the click.
 */
const camera = () => screen.queryByLabelText('拍照搜索');

beforeEach(() => {
  new Store({ state: { site: { current: site(43, '杭州') }, notification: {}, order: {}, user: {} } });
});

it('offers the search by picture everywhere but in Hangzhou, as soon as the site changes', () => {
  const search = vi.spyOn(searchBandServices, 'searchImage').mockImplementation(() => undefined);
  render(<HeaderSearchBand type="tab" textInputProps={{}} showStuButton />);
  expect(camera()).toBeNull();
  // `act` applies the render that follows the store's change before the button is looked up.
  act(() => Store.update(STATEKEYS.SITE_CURRENT_SITE, site(42, '广州')));
  fireEvent.click(camera()!);
  expect(search).toHaveBeenCalledTimes(1);
  search.mockRestore();
});

it('shows only what its props enable', () => {
  // Without `textInputProps` there is no text field, and `showClearButton` alone brings out no
  // clear button.
  const { rerender } = render(<HeaderSearchBand type="tab" showStuButton showClearButton />);
  expect(screen.queryByRole('textbox')).toBeNull();
  expect(screen.queryByLabelText('清空')).toBeNull();
  const custom = () => <Text>批量</Text>;
  rerender(<HeaderSearchBand type="tab" renderCustomRightComp={custom} />);
  expect(screen.getByText('批量')).toBeTruthy();
  // The back button on the right takes the custom component's place, although both props are set.
  rerender(<HeaderSearchBand type="tab" renderCustomRightComp={custom} backButton="right" />);
  expect(screen.queryByText('批量')).toBeNull();
  rerender(<HeaderSearchBand />);
  expect(screen.getByText(/杭州/)).toBeTruthy();
});

it.each([
  ['left', '返回'],
  ['right', '取消'],
] as const)('goes back with the %s button unless the screen takes the press', (backButton, name) => {
  const back = vi.spyOn(Navigator, 'back').mockImplementation(() => undefined);
  const [onBack, onBackPress] = [vi.fn(), vi.fn()];
  // Looks for the label first and then for the visible text, so one helper serves both buttons.
  const press = () => fireEvent.click(screen.queryByLabelText(name) ?? screen.getByText(name));
  const { rerender } = render(<HeaderSearchBand type="tab" backButton={backButton} onBack={onBack} />);
  press();
  rerender(<HeaderSearchBand type="tab" backButton={backButton} onBack={onBack} onBackPress={onBackPress} />);
  press();
  // `onBackPress` is passed only for the second press and takes it over, so `Navigator.back` and
  // `onBack` stay at the one call from the first.
  expect([back, onBack, onBackPress].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);
  back.mockRestore();
});
