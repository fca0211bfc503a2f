/*
 * Checks which text and pictures `Placeholder` shows for error codes and explicit kinds, and when
 * it has a button.
 */
import { fireEvent, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { Placeholder, type PlaceholderProps } from './Placeholder';

const show = (props: PlaceholderProps) => {
  const { container } = render(<Placeholder {...props} />);
  // Reduces each image source to its bare name, such as 'ph_server', so the table doesn't depend
  // on how the bundler writes paths.
  const pictures = Array.from(container.querySelectorAll('img'), ({ src }) => /ph_\w+/.exec(src)?.[0]);
  return { text: container.textContent, pictures };
};

it.each<[PlaceholderProps, string, string[]]>([
  [{ errorCode: 777 }, '网络竟然崩溃了', ['ph_networking']],
  [{ errorCode: -777 }, '请求超时···', ['ph_networking']],
  [{ errorCode: 502 }, '服务器出错了', ['ph_server']],
  [{ errorCode: 90500 }, '服务器出错了', ['ph_server']],
  [{ errorCode: 10000 }, '请求出错了', ['ph_server']],
  [{ errorCode: 777, type: 'noData', title: '您还未登录' }, '您还未登录', ['ph_nodata']],
  [{ errorCode: 0, text: '没有了' }, '没有了', []],
])('%j', (props, text, pictures) => {
  const shown = show(props);
  expect(shown.text).toContain(text);
  expect(shown.pictures).toEqual(pictures);
});

it('offers a way on only where there is one', () => {
  const retry = vi.fn();
  // A button text alone draws nothing, because the button depends on `buttonOnPress`.
  expect(show({ type: 'networking', buttonText: '再试' }).text).not.toContain('再试');
  // The kind 'daifa' has no button text of its own, so the general default has to appear.
  const { getByRole } = render(<Placeholder type="daifa" buttonOnPress={retry} />);
  fireEvent.click(getByRole('button', { name: '刷新试试' }));
  expect(retry).toHaveBeenCalledOnce();
});
