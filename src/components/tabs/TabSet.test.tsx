import { act, fireEvent, render, screen } from '@testing-library/react';
import { useContext, useState } from 'react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { PageVisible } from './PageVisible';
import { ScrollTabs } from './ScrollTabs';
import { TabPages } from './TabPages';
import { TabRow } from './TabRow';
import { TabSet } from './TabSet';

const tabs = ['全部', '待付款', '待发货'].map((label) => ({ key: label, label }));

const begun = vi.fn();

const Page = ({ name }: { name: string }) => {
  useState(() => void begun(name));
  return <Text>{`${name}的订单${useContext(PageVisible) ? '，在看' : ''}`}</Text>;
};

const pages = tabs.map(({ key }) => <Page key={key} name={key} />);
const press = (name: string) => act(async () => void fireEvent.click(screen.getByRole('tab', { name })));

it('begins with the given tab and mounts no other page', async () => {
  render(
    <TabSet tabs={tabs} first={1}>
      <TabRow />
      <TabPages>{pages}</TabPages>
    </TabSet>,
  );
  expect(screen.getByRole('tab', { selected: true }).textContent).toBe('待付款');
  expect(begun.mock.calls).toEqual([['待付款']]);
  await press('待发货');
  await screen.findByText('待发货的订单，在看');
  expect(begun.mock.calls).toEqual([['待付款'], ['待发货']]);
  expect(screen.getByText('待付款的订单')).toBeTruthy();
});

it('has no page in sight while it stands on a hidden one itself', () => {
  const draw = (tabIndex: number) => (
    <ScrollTabs tabIndex={tabIndex}>
      <TabSet tabs={tabs}>
        <TabPages>{pages}</TabPages>
      </TabSet>
      <Text>发现</Text>
    </ScrollTabs>
  );
  const { rerender } = render(draw(0));
  expect(screen.getByText('全部的订单，在看')).toBeTruthy();
  rerender(draw(1));
  expect(screen.getByText('全部的订单')).toBeTruthy();
});

it('reports each change once to a screen that controls the tab itself, and follows its `index`', async () => {
  const changed = vi.fn();
  const Orders = () => {
    const [index, setIndex] = useState(0);
    const change = (next: number): void => {
      changed(next);
      setIndex(next);
    };
    return (
      <TabSet tabs={tabs} index={index} onChange={change}>
        <TabRow />
        <TabPages>{pages}</TabPages>
        <Text onPress={() => setIndex(2)}>看发货</Text>
      </TabSet>
    );
  };
  render(<Orders />);
  await press('待付款');
  expect(changed.mock.calls).toEqual([[1]]);
  await act(async () => void fireEvent.click(screen.getByText('看发货')));
  await screen.findByText('待发货的订单，在看');
  expect(changed.mock.calls).toEqual([[1]]);
});
