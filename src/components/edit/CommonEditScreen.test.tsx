import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Root } from '../overlay/Root';
import { CommonEditScreen, type EditConfigs } from './CommonEditScreen';
import type { Failure } from './failure';

type Submit = (value?: string) => Promise<unknown>;

const openScreen = (configs: EditConfigs, submit: Submit, errorInfo?: string) => {
  class EditScreen extends CommonEditScreen {
    override configs = configs;
    override errorInfo = errorInfo;

    override onValueChange = (inputValue: string) => this.setState({ inputValue, allowSubmit: inputValue.length > 2 });

    override submitPromise(value?: string) {
      return submit(value ?? this.state.inputValue);
    }
  }
  render(
    <Root>
      <EditScreen />
    </Root>,
  );
};

const field = () => screen.getByRole<HTMLInputElement>('textbox');
const type = (value: string) => fireEvent.change(field(), { target: { value } });
const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
const refuse = (failure: Failure) => vi.fn<Submit>(() => Promise.reject(Object.assign(new Error('x'), failure)));

beforeEach(() => void vi.useFakeTimers());
afterEach(async () => {
  await pass(10_000);
});

it('submits the value of its field once, however often the button is pressed', async () => {
  const submit = vi.fn<Submit>(() => new Promise(() => undefined));
  openScreen({ inputType: 'text', buttonText: '保存' }, submit);
  fireEvent.click(screen.getByText('保存'));
  await pass(0);
  expect(submit).not.toHaveBeenCalled();
  type('小林服饰');
  fireEvent.click(screen.getByText('保存'));
  await pass(5000);
  fireEvent.click(screen.getByText('保存'));
  await pass(0);
  expect(submit.mock.calls).toEqual([['小林服饰']]);
});

it('sends nothing once its field was cleared', async () => {
  const submit = vi.fn<Submit>(() => Promise.resolve());
  openScreen({ inputType: 'text', buttonText: '保存' }, submit);
  type('小林服饰');
  fireEvent.click(screen.getByLabelText('清空'));
  await pass(1000);
  fireEvent.click(screen.getByText('保存'));
  await pass(0);
  expect(submit).not.toHaveBeenCalled();
});

it.each([
  ['the text of the failure', { msg: '验证码已过期' }, '验证失败', '验证码已过期'],
  ['its own text', {}, '验证失败', '验证失败'],
  ['nothing', { msg: '验证码已过期' }, undefined, null],
])('empties the cells after a refused code and shows %s', async (_case, failure, errorInfo, text) => {
  const submit = refuse(failure);
  openScreen({ inputType: 'six-charactor' }, submit, errorInfo);
  type('12345');
  await pass(0);
  expect(submit).not.toHaveBeenCalled();
  type('123456');
  await pass(0);
  await pass(0);
  expect(submit.mock.calls).toEqual([['123456']]);
  expect(field().value).toBe('');
  expect(screen.queryByText(/验证/)?.textContent ?? null).toBe(text);
});

it('takes a pasted code with spaces, and neither letters nor a seventh digit', async () => {
  const submit = vi.fn<Submit>(() => Promise.resolve());
  openScreen({ inputType: 'six-charactor' }, submit);
  for (const text of ['12a', '1234567']) type(text);
  expect(field().value).toBe('');
  type('123 456');
  await pass(0);
  expect(submit).toHaveBeenCalledWith('123456');
});

it('leaves a complete code to the button where there is one', async () => {
  const submit = vi.fn<Submit>(() => Promise.resolve());
  openScreen({ inputType: 'six-charactor', buttonText: '下一步' }, submit);
  type('123456');
  await pass(0);
  expect(submit).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('下一步'));
  await pass(0);
  expect(submit).toHaveBeenCalledWith('123456');
});

it('opens a code screen counting down, then sends one code however often it is pressed', async () => {
  let fail = (): void => undefined;
  const onResend = vi.fn(
    () => new Promise((_resolve, reject) => (fail = () => reject(Object.assign(new Error(), { code: 500 })))),
  );
  openScreen({ inputType: 'verify-code', verifyCodeConfig: { onResend } }, () => Promise.resolve());
  expect(screen.getByText('输入验证码')).toBeTruthy();
  expect(screen.getByText('60 秒后重新获取验证码')).toBeTruthy();
  await pass(59_000);
  expect(screen.getByText('1 秒后重新获取验证码')).toBeTruthy();
  await pass(1000);
  fireEvent.click(screen.getByText('重新获取验证码'));
  fireEvent.click(screen.getByText('重新获取验证码'));
  expect(onResend).toHaveBeenCalledTimes(1);
  fail();
  await pass(0);
  expect(screen.getByText('获取失败 500')).toBeTruthy();
  expect(screen.getByText('重新获取验证码')).toBeTruthy();
});
