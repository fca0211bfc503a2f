import { act, render, screen } from '@testing-library/react';
import { useEffect } from 'react';
import { Text, TextInput } from 'react-native';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Root, type LivePlayerProps } from './Root';
import { TOAST, TopView } from './TopView';

const entry = (name: string, text = name, onGone?: () => void) => ({
  name,
  element: <Text key={name}>{text}</Text>,
  onGone,
});
const names = () => TopView.elements.map(({ name }) => name);

const FirstScreen = () => {
  useEffect(() => TopView.set(entry('notice')), []);
  return <Text>首页</Text>;
};

describe('the overlay host', () => {
  beforeEach(() => {
    render(
      <Root>
        <FirstScreen />
        <TextInput aria-label="搜索" />
      </Root>,
    );
    act(() => TopView.remove('notice'));
  });

  it('shows overlays that the content opens while it is being mounted', () => {
    render(<Root>{<FirstScreen />}</Root>);
    expect(names()).toEqual(['notice']);
  });

  it('knows an entry at once, draws the newest on top and the toast over all', () => {
    act(() => {
      TopView.set(entry('A', 'old'));
      TopView.set(entry(TOAST, 'toast'));
      TopView.set(entry('B'));
      TopView.set(entry('A', 'new'));
      expect(names()).toEqual([TOAST, 'B', 'A']);
    });
    expect(document.body.textContent).toContain('Bnewtoast');
    expect(screen.queryByText('old')).toBeNull();
    act(() => TopView.removeAll());
    act(() => TopView.set(entry('C')));
    expect(names()).toEqual(['C']);
  });

  it('calls `onGone` once for each entry, also for one that was never rendered', () => {
    const gone = vi.fn();
    act(() => TopView.set(entry('A', 'A', () => gone('first'))));
    act(() => {
      TopView.set(entry('A', 'A', () => gone('second')));
      TopView.remove('A');
      expect(gone).not.toHaveBeenCalled();
    });
    act(() => TopView.removeAll());
    expect(gone.mock.calls).toEqual([['first'], ['second']]);
  });

  it('survives an overlay that cannot be drawn', () => {
    const silence = vi.spyOn(console, 'error').mockImplementation(() => undefined);
    const Broken = () => {
      throw new Error('no goods');
    };
    act(() => TopView.set({ name: 'sheet', element: <Broken key="sheet" /> }));
    expect(screen.getByText('首页')).toBeTruthy();
    expect(names()).toEqual([]);
    silence.mockRestore();
  });

  it('keeps one live room under the overlays and puts the keyboard away for it', () => {
    const mounts = vi.fn();
    const Player = ({ id, hover }: LivePlayerProps) => {
      useEffect(mounts, []);
      return <Text>{`room ${id}${hover ? ' small' : ''}`}</Text>;
    };
    Root.livePlayer = Player;
    act(() => TopView.HoverLiveRoom());
    expect(screen.queryByText(/room/)).toBeNull();

    const field = screen.getByLabelText('搜索');
    field.focus();
    act(() => TopView.set(entry('A')));
    act(() => TopView.setLiveRoom({ id: 7 }));
    expect(document.activeElement).not.toBe(field);
    act(() => TopView.setLiveRoom({ id: 8 }));
    act(() => TopView.HoverLiveRoom());
    expect(document.body.textContent).toContain('room 8 smallA');
    expect(mounts).toHaveBeenCalledTimes(1);
    act(() => TopView.RemoveLiveRoom());
    expect(screen.queryByText(/room/)).toBeNull();
    Root.livePlayer = null;
  });
});
