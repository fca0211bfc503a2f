import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { watchFailures } from '@/tests/sandbox/watchFailures';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { setUploadSettingToCache } from '@/parts/upload/rememberedTools';
import { modeOf, modesFor, supportedChannels, withTool } from './settings/uploadChoices';
import UserUploadSettingScreen from './UserUploadSettingScreen';

const sandbox = startSandbox();
const failures = watchFailures();
beforeEach(() => void signInAs(sandbox, 'buyer-full'));

const boss = { id: 1, name: '超级店长', channel: 101, status: 1, sort: 2 };
const own = { id: 2, name: 'Tavo网上传', channel: 101, status: 1, sort: 1 };
const modes = [
  { label: '直接上传', value: 1 },
  { label: '编辑上传', value: 2 },
] as const;
const setting = { channel: 101, tool_id: 1, upload_type: 1, upload_types: modes, tools: [boss, own] } as const;

it('offers to upload without a look only where the tool can do that', () => {
  expect(supportedChannels('101,112')).toEqual([101, 112]);
  expect(modesFor(setting)).toEqual(modes);
  const changed = withTool(setting, own);
  expect(changed).toMatchObject({ tool_id: 2, upload_type: 2 });
  expect(modesFor(changed)).toEqual([modes[1]]);
  expect(withTool(setting, { ...own, name: '妙手' })).toMatchObject({ upload_type: 2 });
  expect(modeOf({ ...setting, upload_type: undefined })).toBe(modes[1]);
});

it('puts a tool back that the platform doesn’t keep', async () => {
  render(
    <>
      <UserUploadSettingScreen />
      <Root />
    </>,
  );
  await screen.findByText('模板设置');
  const asked: number[] = [];
  sandbox.answer(apiMap.onekey.setUserOnekeyConfig, ({ tool_id }) => {
    asked.push(tool_id);
    return refuse('稍后再试')();
  });
  fireEvent.click(screen.getByText('一键上传应用'));
  fireEvent.scroll(await screen.findByLabelText('选项'), { target: { scrollTop: 44 } });
  fireEvent.click(screen.getByText('确定'));
  // Only the partner's tool has templates.
  await waitFor(() => expect(screen.queryByText('模板设置')).toBeNull());
  await waitFor(() => expect(failures.mock.lastCall?.[0]).toBe('稍后再试'));
  await screen.findByText('模板设置');
  expect(asked).toEqual([1011]);
});

it('also has the platforms for which this phone remembers a tool', async () => {
  const userId = String(Store.get(STATEKEYS.USER_INFO)?.id);
  const show = async (): Promise<string[]> => {
    const { unmount } = render(
      <>
        <UserUploadSettingScreen />
        <Root />
      </>,
    );
    await screen.findByText('默认上传方式');
    fireEvent.click(screen.getByText('上传平台'));
    const names = (await screen.findByLabelText('选项')).textContent;
    unmount();
    return ['淘宝', '天猫'].filter((name) => names.includes(name));
  };
  expect(await show()).toEqual(['淘宝']);
  setUploadSettingToCache({ channel: 115, tool_id: 1, upload_type: 1, userId });
  expect(await show()).toEqual(['淘宝', '天猫']);
});
