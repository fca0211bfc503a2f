import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Root } from '@/components/overlay/Root';
import { deviceInfo } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import type { PermissionStatus } from '@/platform/permissions/types';
import { applyForPhoto } from './applyForPermission';
import * as Permissions from './Permissions';

const { ANDROID, IOS } = Permissions;
const device = { ...deviceInfo };

/** A phone that reports one state and gives one answer when the system asks. */
const phone = (own: Partial<typeof deviceInfo>, status: PermissionStatus, answer: PermissionStatus = 'granted') => {
  Object.assign(deviceInfo, own);
  vi.spyOn(permissions, 'check').mockResolvedValue(status as 'granted');
  return vi.spyOn(permissions, 'request').mockResolvedValue(answer as 'granted');
};

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  render(<Root />);
});
afterEach(() => {
  act(() => Root.removeAll());
  Object.assign(deviceInfo, device);
  vi.restoreAllMocks();
});

/** Presses the buttons as they come up, and tells what stood in the dialogs. */
const walk = async (...buttons: string[]): Promise<string[]> => {
  const seen: string[] = [];
  for (const button of buttons) {
    const pressed = await screen.findByText(button);
    seen.push(screen.getAllByRole('alertdialog').at(-1)?.textContent ?? '');
    await act(async () => void fireEvent.click(pressed));
  }
  return seen;
};

describe('applying for one permission', () => {
  it.each([
    ['granted', true],
    ['limited', true],
  ] as const)('needs nothing when it is %s', async (status, isUsable) => {
    const request = phone({ os: 'android' }, status);
    expect(await Permissions.applyForPermission(ANDROID.CAMERA)).toBe(isUsable);
    expect(request).not.toHaveBeenCalled();
    expect(await Permissions.check(ANDROID.CAMERA)).toBe(status === 'granted');
  });

  it('explains itself on Android before the system asks', async () => {
    const request = phone({ os: 'android' }, 'unasked');
    const isObtained = Permissions.applyForPermission(ANDROID.CAMERA);
    expect(await walk('授权')).toEqual([expect.stringContaining('需要申请相机权限')]);
    expect(await isObtained).toBe(true);
    expect(request).toHaveBeenCalledTimes(1);
  });

  it('takes a no to the explanation for an answer', async () => {
    const request = phone({ os: 'android' }, 'denied');
    const isObtained = Permissions.applyForPermission(ANDROID.CAMERA, '扫码');
    expect(await walk('取消')).toEqual(['扫码取消授权']);
    expect(await isObtained).toBe(false);
    expect(request).not.toHaveBeenCalled();
  });

  it('goes straight to the system on iOS', async () => {
    phone({ os: 'ios' }, 'unasked', 'limited');
    expect(await Permissions.applyForPermission(IOS.PHOTO_LIBRARY)).toBe(true);
    phone({ os: 'ios' }, 'denied', 'blocked');
    expect(await Permissions.applyForPermission(IOS.PHOTO_LIBRARY)).toBe(false);
    expect(screen.queryByRole('alertdialog')).toBeNull();
  });

  it.each([
    ['blocked', ''],
    ['denied', 'honor'],
  ] as const)('leads to the settings when it is %s on a phone of the make "%s"', async (status, brand) => {
    const request = phone({ os: 'android', brand }, status, status);
    const openSettings = vi.spyOn(permissions, 'openSettings').mockResolvedValue(undefined as never);
    const isObtained = Permissions.requsetPermissionForStorage();
    await walk('授权');
    expect(await isObtained).toBe(false);
    expect(request).toHaveBeenCalledTimes(1);
    expect(await walk('去设置')).toEqual([expect.stringContaining('保存相册失败')]);
    expect(openSettings).toHaveBeenCalled();
  });

  it('asks again when the settings let it, whatever was answered before', async () => {
    phone({ os: 'android' }, 'blocked', 'granted');
    const isObtained = Permissions.applyForPermission(ANDROID.CAMERA);
    await walk('授权');
    expect(await isObtained).toBe(true);
    expect(screen.queryByText('去设置')).toBeNull();
  });

  it('asks every make of phone the first time', async () => {
    phone({ os: 'android', brand: 'HUAWEI' }, 'unasked');
    const isObtained = Permissions.requsetPermissionForStorage();
    await walk('授权');
    expect(await isObtained).toBe(true);
  });

  it.each([
    ['android', '9', 2],
    ['android', '10', 1],
    ['ios', '9', 1],
  ] as const)('asks for what a photo needs on %s %s', async (os, systemVersion, count) => {
    phone({ os, systemVersion }, 'granted');
    const check = vi.mocked(permissions).check;
    expect(await applyForPhoto()).toBe(true);
    expect(check).toHaveBeenCalledTimes(count);
  });

  it('refuses names of the other system and survives a failing one', async () => {
    const request = phone({ os: 'android' }, 'granted');
    expect(await Permissions.applyForPermission(IOS.CAMERA)).toBe(false);
    vi.spyOn(permissions, 'check').mockRejectedValue(new Error('no module'));
    expect(await Permissions.applyForPermission(ANDROID.CAMERA)).toBe(false);
    expect(await Permissions.check(ANDROID.CAMERA)).toBe(false);
    expect(request).not.toHaveBeenCalled();
  });
});

describe('applying for several permissions', () => {
  it('explains them once and stops at the first no', async () => {
    const request = phone({ os: 'ios' }, 'unasked');
    const areObtained = Permissions.applyForPermissions([IOS.CAMERA, IOS.PHOTO_LIBRARY], '拍照分享');
    expect(await walk('授权')).toEqual(['拍照分享取消授权']);
    expect(await areObtained).toBe(true);
    expect(request.mock.calls).toEqual([[IOS.CAMERA], [IOS.PHOTO_LIBRARY]]);

    const refused = phone({ os: 'ios' }, 'unasked', 'denied');
    refused.mockClear();
    const areRefused = Permissions.applyForPermissions([IOS.CAMERA, IOS.PHOTO_LIBRARY]);
    await walk('授权');
    expect(await areRefused).toBe(false);
    expect(refused).toHaveBeenCalledTimes(1);
    expect(await Permissions.applyForPermissions([])).toBe(false);
  });
});
