import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi, type MockInstance } from 'vitest';
import { uploadChoices } from '@/sandbox/world/uploadTools';
import { accountOfScenario } from '@/sandbox/world/accounts';
import { addFault } from '@/sandbox/world/faults';
import { goodsOfSite } from '@/sandbox/world/goods/goods';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { watchFailures } from '@/tests/sandbox/watchFailures';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import type { OnekeyConfig, UploadTool } from '@/framework/api/records/upload';
import { Navigator } from '@/framework/navigation/Navigator';
import { getUploadLink } from './getUploadLink';
import { getUploadPlatforms } from './getUploadPlatforms';
import { getUploadSettingsFromCache, setUploadSettingToCache } from './rememberedTools';
import { showUploadSheet } from './showUploadSheet';
import { toSettings } from './UploadPlatformSetting';

const sandbox = startSandbox();
const failures = watchFailures();
mockLayoutSize();

const TAOBAO = 101;
const taobao = { channel: TAOBAO, title: '淘宝', icon_url: '', upload_url: '/own?gid=1' };
const tool = (id: number, name: string, more: Partial<UploadTool> = {}): UploadTool => ({
  id,
  name,
  channel: TAOBAO,
  status: 1,
  sort: id,
  ...more,
});

let userId = '';
let to: MockInstance<typeof Navigator.to>;

beforeEach(() => {
  signInAs(sandbox, 'buyer-full');
  userId = String(accountOfScenario(sandbox.world, 'buyer-full')?.id);
  to = vi.spyOn(Navigator, 'to').mockReturnValue();
});

it('makes one setting of a platform’s tools, the best first, and leaves out what isn’t offered', () => {
  const tools = [tool(1, '超级店长'), tool(9, '妙手'), tool(5, 'Tavo网上传', { channel: 103, status: 0 })];
  const [only, ...others] = toSettings({ configs: [{ channel: TAOBAO, tool_id: 1, upload_type: 1 }], tools });
  expect(others).toEqual([]);
  expect(only).toMatchObject({ channel: TAOBAO, tool_id: 1, upload_type: 1, tools: [{ id: 9 }, { id: 1 }] });
  expect(only?.upload_types.map(({ label }) => label)).toEqual(['直接上传', '编辑上传']);
});

describe('a remembered tool', () => {
  const config = (given: Partial<OnekeyConfig>): void =>
    sandbox.answer(apiMap.onekey.getUserOnekeyConfig, () => ({
      configs: [],
      tools: [tool(5, '超级店长'), tool(7, 'Tavo网上传')],
      ...given,
    }));
  beforeEach(() => setUploadSettingToCache({ channel: TAOBAO, tool_id: 5, upload_type: 2, userId }));

  it('comes alone, and stays where the platform knows of no choice', async () => {
    config({});
    expect(await getUploadPlatforms(taobao)).toMatchObject({ tool_id: 5, tools: [{ id: 5 }] });
    expect(getUploadSettingsFromCache(userId)).toMatchObject([{ tool_id: 5 }]);
  });

  it('gives way to a choice that was made elsewhere', async () => {
    config({ configs: [{ channel: TAOBAO, tool_id: 7, upload_type: 2 }] });
    expect(await getUploadPlatforms(taobao)).toMatchObject({ tool_id: 7, tools: [{ id: 7 }] });
    expect(getUploadSettingsFromCache(userId)).toMatchObject([{ tool_id: 7 }]);
  });

  it('that is no longer offered is asked for again', async () => {
    config({ tools: [tool(7, 'Tavo网上传'), tool(8, '妙手')] });
    expect(await getUploadPlatforms(taobao)).toMatchObject({ tool_id: undefined, tools: [{ id: 8 }, { id: 7 }] });
  });
});

it.each([
  [
    '超级店长',
    103,
    /superboss\/#\/shopList\?.*itemIds=7&keepSelectShop=true&distribType=2&toPlatform=PDD&jumpTo=distrib/,
  ],
  ['妙手', 103, /miaoshou\?toPlatform=PDD&itemIds=7/],
  ['妙手', TAOBAO, /^\/own$/],
  ['大泽云', TAOBAO, /^\/own$/],
])('%s takes a goods to platform %i by %s', async (name, channel, link) => {
  const setting = { channel, tool_id: 1, upload_types: [], tools: [tool(1, name, { channel })] };
  expect(await getUploadLink(7, setting, '/own')).toMatch(link);
});

describe('the sheet', () => {
  const open = async (goods = goodsOfSite(sandbox.world, 42)[0]): Promise<void> => {
    render(<Root />);
    await act(() => showUploadSheet(goods?.gid ?? 0, { gid: goods?.gid }));
  };

  it('asks for the tool once; from then on a tap on the platform is enough', async () => {
    await open();
    fireEvent.click(await screen.findByRole('button', { name: '淘宝' }));
    fireEvent.click(await screen.findByRole('radio', { name: 'Tavo网上传' }));
    fireEvent.click(screen.getByLabelText('记住本次选择，下次不再提醒'));
    sandbox.answer(apiMap.onekey.setUserOnekeyConfig, refuse('稍后再试'));
    fireEvent.click(screen.getByText('确定'));
    // The upload goes on although the choice couldn't be saved for other phones.
    await waitFor(() => expect(to).toHaveBeenCalledTimes(1));
    expect(to.mock.lastCall?.[1]).toMatchObject({ title: '淘宝', uploadTool: 'Tavo网上传' });

    const account = accountOfScenario(sandbox.world, 'buyer-full');
    if (account) uploadChoices(sandbox.world, account).clear();
    await waitFor(() => expect(screen.queryByText('到电商平台')).toBeNull());
    await act(() => showUploadSheet(goodsOfSite(sandbox.world, 42)[1]?.gid ?? 0, {}));
    fireEvent.click(await screen.findByRole('button', { name: '淘宝' }));
    await waitFor(() => expect(to).toHaveBeenCalledTimes(2));
    expect(to.mock.lastCall?.[1]).toMatchObject({ uploadTool: 'Tavo网上传' });
    expect(failures).not.toHaveBeenCalled();
  });

  it('holds still while it asks about a platform', async () => {
    await open();
    addFault(sandbox.world, { on: 'onekey', delay: 0.1, times: 1 });
    fireEvent.click(await screen.findByRole('button', { name: '淘宝' }));
    await screen.findByText('加载中');
    await waitFor(() => expect(screen.queryByText('加载中')).toBeNull());
    await screen.findByRole('radio', { name: 'Tavo网上传' });
  });

  it('opens for a goods with gaps only after a word about them', async () => {
    render(<Root />);
    const opening = showUploadSheet(1, { gid: 1, skus: [{ num: 0 }] as never });
    fireEvent.click(await screen.findByText('取消'));
    await opening;
    expect(sandbox.countOf(apiMap.common.getUploadUrl)).toBe(0);
  });
});
